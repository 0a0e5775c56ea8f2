/*
 * Switches between a business and a personal expense, with a line of explanation for the chosen
 * kind below.
 */
import { View } from 'react-native';
import { useTexts } from '@/i18n/i18n';
import { AppText, type ChoiceOption, layout, SegmentedControl } from '@/kit';
import type { ExpenseKind } from './expenseDraft';

type ExpenseKindSwitchProps = {
  value: ExpenseKind;
  onChange: (kind: ExpenseKind) => void;
  /** Whether the business is a company's and not the user's own. */
  company: boolean;
};

export function ExpenseKindSwitch({ value, onChange, company }: ExpenseKindSwitchProps) {
  const { t } = useTexts();
  // Part of the text keys only; the option's value stays "business" either way. For a company the
  // hint is "expenses.kind.companyHint", and for a personal expense it is
  // "expenses.kind.personalHint" whoever owns the business.
  const business = company ? 'company' : 'business';
  const options: ChoiceOption<ExpenseKind>[] = [
    { value: 'business', label: t(`expenses.kind.${business}`) },
    { value: 'personal', label: t('expenses.kind.personal') },
  ];
  return (
    <View style={layout.stackSm}>
      <SegmentedControl surface="onLight" options={options} value={value} onChange={onChange} />
      <AppText variant="caption">{t(`expenses.kind.${value === 'personal' ? value : business}Hint`)}</AppText>
    </View>
  );
}
