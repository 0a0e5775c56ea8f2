/*
 * Lays out the interval inputs that the add and edit sheets share; values and handlers come from
 * the caller's form through the two field props.
 */
import { useTexts } from '@/i18n/i18n';
import { FieldRow, TextField, type TextFieldProps } from '@/kit';
import type { UnitType } from '../records';

type IntervalFieldsProps = { type: UnitType; miles: TextFieldProps; days: TextFieldProps; testID: string };

/** A trailer has no odometer, so its services go by days alone. */
export function IntervalFields({ type, miles, days, testID }: IntervalFieldsProps) {
  const { t } = useTexts();
  // The testID stands after the spread props, so it wins over one in them.
  return (
    <FieldRow>
      {type === 'truck' ? (
        <TextField label={t('service.everyMiles')} keyboardType="number-pad" {...miles} testID={`${testID}-miles`} />
      ) : null}
      <TextField label={t('service.everyDays')} keyboardType="number-pad" {...days} testID={`${testID}-days`} />
    </FieldRow>
  );
}
