/*
 * Draws the input cards for the week, the load and the fuel, all from the same form of typed text.
 * Each card names its fields in pairs, `Fields` lays them out, and `ProfitField` looks up the
 * kind, label and hint of each by name. Nothing is kept here: each keystroke goes up through
 * `onChange` as a change to one field, and the new text comes back down in `form`.
 */
import { type TextKey, useTexts } from '@/i18n/i18n';
import { AppText, Card, FieldRow, layout, TextField } from '@/kit';
import { useFormats } from '../shared/useFormats';
import { type FieldName, fieldOf, type ProfitForm, readField } from './profitForm';

type FormProps = { form: ProfitForm; onChange: (changes: Partial<ProfitForm>) => void };
type ProfitFieldProps = Pick<FormProps, 'onChange'> & { name: FieldName; text: string; label: TextKey | undefined };

function ProfitField({ name, text, label, onChange }: ProfitFieldProps) {
  const { t } = useTexts();
  const { kind, hint, label: ownLabel } = fieldOf(name);
  // Whole-number fields get their own message, since an entry such as 12.5 is a valid number but
  // not a valid count. The message shows only for text that can't be read, so an empty field
  // raises no complaint.
  const complaint = t(kind === 'whole' ? 'common.notWhole' : 'expenses.amountInvalid');
  return (
    <TextField
      label={t(label ?? ownLabel)}
      hint={hint && t(hint)}
      error={readField(name, text) === 'unreadable' ? complaint : undefined}
      value={text}
      onChangeText={(typed) => onChange({ [name]: typed })}
      keyboardType={kind === 'whole' ? 'number-pad' : 'decimal-pad'}
      placeholder={kind === 'money' || kind === 'price' ? '$0' : '0'}
      testID={`profit-${name}`}
    />
  );
}

/**
 * `labels` pairs with `names` by position. Where it is absent or too short, the field falls back
 * to its own label.
 */
function Fields({ names, labels, form, onChange }: FormProps & { names: FieldName[]; labels?: TextKey[] }) {
  return (
    <FieldRow>
      {names.map((name, index) => (
        <ProfitField key={name} name={name} text={form[name]} label={labels?.[index]} onChange={onChange} />
      ))}
    </FieldRow>
  );
}

export const WeekInputs = (props: FormProps) => (
  <Card style={layout.stack}>
    <Fields names={['rpm', 'loads']} {...props} />
    <Fields names={['loadedMiles', 'emptyMiles']} {...props} />
    <Fields names={['workingDays', 'targetNet']} {...props} />
  </Card>
);

export function LoadInputs(props: FormProps) {
  const { t } = useTexts();
  return (
    <Card style={layout.stack}>
      <Fields names={['rate', 'days']} {...props} />
      <Fields names={['loadLoaded', 'loadEmpty']} {...props} />
      <AppText variant="micro">{t('profit.loadExtras')}</AppText>
      <Fields names={['tolls', 'lumper']} {...props} />
      <Fields names={['parking', 'other']} {...props} />
      <Fields names={['extraPay']} {...props} />
    </Card>
  );
}

/** The pump price and the consumption: needed where the truck has no fuel rate, else a way to try other numbers. */
export function FuelInputs({ truckFuelCents, ...props }: FormProps & { truckFuelCents: number | null }) {
  // Null and 0 differ: 0 says that the truck has no fuel rate and brings up the notice, while null
  // shows neither the notice nor the truck's rate. Both leave the fields with their own labels;
  // only a rate above 0 relabels them as overrides.
  const { t, perMile } = useFormats();
  return (
    <Card style={layout.stack} testID="profit-fuel">
      {truckFuelCents === 0 ? <AppText variant="label">{t('profit.fuelMissing')}</AppText> : null}
      <Fields
        names={['diesel', 'mpg']}
        labels={truckFuelCents ? ['profit.dieselOverride', 'profit.mpgOverride'] : []}
        {...props}
      />
      {truckFuelCents ? (
        <AppText variant="caption">{t('profit.fuelFromTruck', { cpm: perMile(truckFuelCents) })}</AppText>
      ) : null}
    </Card>
  );
}
