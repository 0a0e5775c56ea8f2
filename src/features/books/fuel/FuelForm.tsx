/*
 * Collects one fill-up and hands it to the outbox. The entry form holds the text as typed together
 * with the receipt, checks it for mistakes, and turns it into numbers only on save. A photo goes
 * back into those same values, and so does a draft that is restored after the camera.
 */
import { useTexts } from '@/i18n/i18n';
import { Button, Card, FieldRow, layout, parseWhole, TextField, typedOr } from '@/kit';
import type { PickedImage } from '@/media/picked';
import { isoDay } from '../days';
import { FormPage } from '../form/FormPage';
import { ReceiptField } from '../form/ReceiptField';
import { amountMistake, centsIn, gallonsIn } from '../form/typed';
import { useEntryForm } from '../form/useEntryForm';
import { usePhoto } from '../form/usePhoto';
import { useSubmitFuelLog } from './fuelLogs';

/**
 * Numbers stay strings here, so that half-typed or unreadable input can be kept and shown.
 */
type Values = Record<'gallons' | 'amount' | 'odometer' | 'location', string> & { receipt: PickedImage | null };

export function FuelForm() {
  const { t } = useTexts();
  const { submit } = useSubmitFuelLog();
  const form = useEntryForm<Values>({
    initial: { gallons: '', amount: '', odometer: '', location: '', receipt: null },
    // Each entry is the key of a text or `false`. A gallons field of 0 fails, because the test is
    // `<= 0`.
    mistakesIn: ({ gallons, amount, odometer }) => ({
      gallons: gallonsIn(gallons) <= 0 && 'fuel.gallonsInvalid',
      amount: amountMistake(amount),
      odometer: parseWhole(odometer) === 'unreadable' && 'personal.milesInvalid',
    }),
    photosIn: ({ receipt }) => [receipt],
    // `rest` carries the location and the receipt on unchanged. The day is taken at save, so a
    // form left open past midnight counts for the new day.
    save: ({ gallons, amount, odometer, ...rest }) =>
      submit({
        ...rest,
        filledAt: isoDay(),
        gallons: gallonsIn(gallons),
        amountCents: centsIn(amount),
        odometerMiles: typedOr(parseWhole(odometer), null),
      }),
  });
  const { values, set, text } = form;
  // `set` gets the whole draft first and then the new receipt alone, so the photo replaces the
  // receipt that the draft held.
  const sources = usePhoto('fuel-up', values, set, (receipt) => set({ receipt }));

  return (
    <FormPage
      title={t('fuel.newFuel')}
      isSending={form.isBusy}
      footer={<Button label={t('fuel.save')} onPress={form.submit} loading={form.isBusy} />}
    >
      <Card style={layout.stackWide}>
        <FieldRow>
          <TextField
            label={t('fuel.gallonsLabel')}
            placeholder="0"
            keyboardType="decimal-pad"
            {...text('gallons', 'amount')}
          />
          <TextField
            label={t('fuel.amount')}
            placeholder="0.00"
            keyboardType="decimal-pad"
            {...text('amount', 'odometer')}
          />
        </FieldRow>
        <TextField
          label={t('fuel.odometer')}
          hint={t('fuel.odometerHint')}
          placeholder="0"
          keyboardType="number-pad"
          {...text('odometer', 'location')}
        />
        <TextField label={t('fuel.location')} {...text('location')} />
        <ReceiptField {...sources} receipt={values.receipt} onRemove={() => set({ receipt: null })} />
      </Card>
    </FormPage>
  );
}
