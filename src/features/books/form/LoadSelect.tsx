/*
 * Lets the user pick one load or none, with a search once more than eight are offered.
 */
import { useTexts } from '@/i18n/i18n';
import { type ChoiceOption, Select } from '@/kit';

type LoadSelectProps = {
  loads: ChoiceOption[];
  /** A load's ulid; empty for none. */
  value: string;
  onChange: (ulid: string) => void;
};

/**
 * Stands for the empty ulid inside the picker: '' is shown as this value, and choosing it reports
 * ''.
 */
const NONE = 'none';

export function LoadSelect({ loads, value, onChange }: LoadSelectProps) {
  const { t } = useTexts();
  return (
    <Select
      label={t('expenses.load')}
      options={[{ value: NONE, label: t('expenses.loadNone') }, ...loads]}
      value={value || NONE}
      onChange={(chosen) => onChange(chosen === NONE ? '' : chosen)}
      searchable={loads.length > 8}
      testID="expense-load"
    />
  );
}
