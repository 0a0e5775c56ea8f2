/*
 * Offers the ways to file one transaction, below its merchant and amount: a wrapping group of
 * expense categories, then buttons for income, personal and ignore. It sends nothing and keeps no
 * state, as each tap goes straight to a callback. A category tap takes a different way from the
 * three buttons, which matches the split in useFiling between fileExpense and file.
 */
import { ScrollView, StyleSheet, View } from 'react-native';
import { AppText, Button, colors, layout, radius, spacing, Touchable } from '@/kit';
import { useMoneyTexts } from '../../shared/useMoneyTexts';
import { BANK_EXPENSE_CATEGORIES, bankCategoryLabel } from '../bankTexts';
import type { BankTransaction, Filing } from '../records';

type FilingChoicesProps = {
  transaction: BankTransaction;
  /**
   * Gets the bare category and not a finished Filing, so the caller can still ask about a possible
   * duplicate before an expense is filed.
   */
  onExpense: (category: string) => void;
  /**
   * Called from here with income, personal or ignore only, although Filing also admits an expense.
   */
  onFile: (filing: Filing) => void;
};

/** What the filing sheet holds. */
export function FilingChoices({ transaction, onExpense, onFile }: FilingChoicesProps) {
  // amount_cents is never negative, so the amount in the heading doesn't tell money in from money
  // out.
  const { t, dollars } = useMoneyTexts();
  return (
    <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={layout.stackSm}>
      <View style={layout.rowSm}>
        <AppText variant="h3" role="heading" style={layout.fill}>
          {transaction.merchant}
        </AppText>
        <AppText variant="h3">{dollars(transaction.amount_cents)}</AppText>
      </View>
      <AppText variant="micro">{t('bank.fileAsExpense')}</AppText>
      <View style={styles.chips}>
        {BANK_EXPENSE_CATEGORIES.map((category) => (
          <Touchable key={category} onPress={() => onExpense(category)} style={styles.chip}>
            <AppText variant="bodyStrong" color={colors.accentPurple}>
              {bankCategoryLabel(category, t)}
            </AppText>
          </Touchable>
        ))}
      </View>
      <Button variant="secondary" label={t('bank.markIncome')} onPress={() => onFile({ action: 'income' })} />
      <Button variant="secondary" label={t('bank.markPersonal')} onPress={() => onFile({ action: 'personal' })} />
      <Button variant="secondary" label={t('bank.ignore')} onPress={() => onFile({ action: 'ignore' })} />
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  chips: { flexDirection: 'row', flexWrap: 'wrap', gap: spacing.sm, marginBottom: spacing.sm },
  chip: {
    minHeight: 44,
    justifyContent: 'center',
    paddingHorizontal: spacing.screen,
    borderRadius: radius.full,
    backgroundColor: colors.indigoTint,
  },
});
