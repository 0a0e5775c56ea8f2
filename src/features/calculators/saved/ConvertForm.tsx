/*
 * Asks for the real gross and miles of a forecast and sends them to make an actual. The texts
 * start from the plan, are checked on submit, and are turned into numbers only when the request
 * body is built. The record in the answer goes to `onConverted`, and the parent decides what to
 * open.
 */
import { useForm } from '@/core/form/useForm';
import { useTexts } from '@/i18n/i18n';
import { AppText, Button, Card, FieldRow, FormError, layout, TextField } from '@/kit';
import { checkActuals, convertBody, startConvert } from './actuals';
import { useConvertToActual } from './queries';
import type { Calculation } from './records';

type ConvertFormProps = {
  ulid: string;
  forecast: Calculation;
  onConverted: (actual: Calculation) => void;
  onCancel: () => void;
};

export function ConvertForm({ ulid, forecast, onConverted, onCancel }: ConvertFormProps) {
  const { t } = useTexts();
  const { mutateAsync: convert } = useConvertToActual();
  const form = useForm({
    initial: startConvert(forecast),
    // This check must come before `send`: `convertBody` turns a text it can't read into 0, so
    // without the check a typing error would be sent as a zero.
    check: (actuals) => checkActuals(actuals, t),
    // A refused request throws at the `await`, so `onConverted` isn't called and the form stays
    // with what was typed.
    send: async (actuals) => onConverted(await convert({ ulid, body: convertBody(forecast, actuals, t) })),
    title: t('calculations.convertTitle'),
  });
  return (
    <Card style={layout.stack} testID="convert-form">
      <AppText variant="cardTitle" role="heading">
        {t('calculations.convertTitle')}
      </AppText>
      <TextField label={t('calcV3.gross')} keyboardType="decimal-pad" {...form.field('gross_cents', 'loaded_miles')} />
      <FieldRow>
        <TextField
          label={t('calcV3.loadedMiles')}
          keyboardType="number-pad"
          {...form.field('loaded_miles', 'empty_miles')}
        />
        <TextField label={t('calcV3.emptyMiles')} keyboardType="number-pad" {...form.field('empty_miles')} />
      </FieldRow>
      <FormError text={form.errors.banner} />
      <Button label={t('calculations.convertConfirm')} onPress={form.submit} loading={form.isBusy} />
      <Button variant="secondary" label={t('common.cancel')} onPress={onCancel} disabled={form.isBusy} />
    </Card>
  );
}
