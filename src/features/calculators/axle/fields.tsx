import { useState } from 'react';
import { type TextKey, useTexts } from '@/i18n/i18n';
import { FieldRow, TextField, type TextFieldProps } from '@/kit';
import type { AxleFormProps } from './axleForm';
import type { WeightName } from './computeAxles';

/** More would no longer be shown back as plain digits. */
const MOST_DIGITS = 15;

type DigitsFieldProps = Pick<TextFieldProps, 'label' | 'hint' | 'placeholder' | 'selectTextOnFocus' | 'testID'> & {
  value: number | null;
  onChange: (value: number | null) => void;
  /** In a weight a point or a comma groups thousands. In a length it begins a fraction: "4.5" must not become 45. */
  isLength?: boolean;
};

/** Takes digits only, and shows back the very number that is calculated with. */
export function DigitsField({ value, onChange, isLength = false, ...field }: DigitsFieldProps) {
  const { t } = useTexts();
  const [refused, setRefused] = useState<string | null>(null);
  const read = (typed: string) => {
    if (isLength && /[.,]/.test(typed)) return setRefused(typed);
    setRefused(null);
    const digits = typed.replace(/\D/g, '').slice(0, MOST_DIGITS);
    onChange(digits ? Number(digits) : null);
  };
  return (
    <TextField
      {...field}
      value={refused ?? String(value ?? '')}
      error={refused === null ? undefined : t('common.notWhole')}
      onChangeText={read}
      keyboardType="number-pad"
    />
  );
}

export function WeightFields({ fields, form, onChange }: AxleFormProps & { fields: [WeightName, TextKey][] }) {
  const { t } = useTexts();
  return (
    <FieldRow>
      {fields.map(([name, label]) => (
        <DigitsField
          key={name}
          label={t(label)}
          placeholder="lbs"
          value={form[name]}
          onChange={(lbs) => onChange({ [name]: lbs })}
          testID={`axle-${name}`}
        />
      ))}
    </FieldRow>
  );
}
