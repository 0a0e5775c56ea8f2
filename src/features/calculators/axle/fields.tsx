/*
 * Turns typed text into whole numbers of the axle form. `WholeField` writes a readable number
 * through `store` and keeps unreadable text as it was typed, beside the last good number, so that
 * the user can correct it. `WeightFields` sets several such fields in one row.
 */
import { type TextKey, useTexts } from '@/i18n/i18n';
import { FieldRow, parseWhole, TextField, type TextFieldProps, typedOr } from '@/kit';
import type { AxleForm, AxleFormProps, NumberName } from './axleForm';
import type { WeightName } from './computeAxles';

type WholeFieldProps = AxleFormProps &
  Pick<TextFieldProps, 'label' | 'hint' | 'placeholder' | 'selectTextOnFocus' | 'testID'> & {
    name: NumberName;
    /** What the field shows, where that is not the stored number itself. */
    shown?: number;
    /**
     * Give it together with `shown` where the field displays a derived number: by default the
     * typed number goes unconverted into the field called `name`.
     */
    store?: (value: number | null) => Partial<AxleForm>;
  };

/** Shows back the very number that is calculated with. */
export function WholeField({
  name,
  form,
  onChange,
  shown,
  store = (value) => ({ [name]: value }),
  ...field
}: WholeFieldProps) {
  const { t } = useTexts();
  const unreadable = form.unreadable[name];
  const read = (text: string) => {
    // Leaves out a unit: "12,500 lbs".
    const value = parseWhole(text.replace(/[^\d.,\s]/g, ''));
    const isUnreadable = value === 'unreadable';
    // Works from the current form, so that marks on other fields survive. Unreadable text leaves
    // the stored number alone; readable text clears this field's mark.
    onChange((current) => ({
      ...(isUnreadable ? {} : store(typedOr(value, null))),
      unreadable: { ...current.unreadable, [name]: isUnreadable ? text : undefined },
    }));
  };
  return (
    <TextField
      {...field}
      value={unreadable ?? String(shown ?? form[name] ?? '')}
      error={unreadable === undefined ? undefined : t('common.notWhole')}
      onChangeText={read}
      keyboardType="number-pad"
    />
  );
}

export function WeightFields({ fields, ...props }: AxleFormProps & { fields: [WeightName, TextKey][] }) {
  const { t } = useTexts();
  return (
    <FieldRow>
      {fields.map(([name, label]) => (
        <WholeField key={name} name={name} label={t(label)} placeholder="lbs" testID={`axle-${name}`} {...props} />
      ))}
    </FieldRow>
  );
}
