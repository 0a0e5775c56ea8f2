/*
 * Draws one transaction of the history with its filing state, and a day heading where one is due.
 * The parent list knows the neighbouring rows, so it decides on the heading and on the ends of the
 * card. The row works out the caption, sign and colours from its own transaction.
 */
import { StyleSheet, View } from 'react-native';
import type { Translate } from '@/i18n/i18n';
import { AppText, CardSlice, colors, layout, spacing } from '@/kit';
import { useMoneyTexts } from '../../shared/useMoneyTexts';
import { bankCategoryLabel } from '../bankTexts';
import { DirectionIcon } from '../DirectionIcon';
import type { BankTransaction } from '../records';

/**
 * Any status other than the four named here gives null, and the row then has no caption.
 */
function filingState({ status, suggested_category }: BankTransaction, t: Translate): string | null {
  if (status === 'pending') return t('bank.vault.toFile');
  // suggested_category is the only category that a BankTransaction carries, so it labels a filed
  // expense too. An empty label falls back to the general word.
  if (status === 'categorized') return bankCategoryLabel(suggested_category, t) || t('bank.expense');
  if (status === 'income') return t('bank.income');
  return status === 'personal_nonbusiness' ? t('bank.personal') : null;
}

/**
 * A history of a single row is both first and last, so the two flags don't exclude each other.
 */
type HistoryRowProps = { transaction: BankTransaction; beginsDay: boolean; isFirst: boolean; isLast: boolean };

/** One transaction, drawn as its slice of the card that all of them share. */
export function HistoryRow({ transaction, beginsDay, isFirst, isLast }: HistoryRowProps) {
  const { t, day, dollars } = useMoneyTexts();
  const state = filingState(transaction, t);
  // normalizeTransaction has removed the sign, so direction alone decides sign and colour. A raw
  // amount of -1250 without a direction arrives as 1250 and "debit", and gets its minus back here.
  const isCredit = transaction.direction === 'credit';
  return (
    <CardSlice isFirst={isFirst} isLast={isLast} style={isLast && styles.last} testID="bank-transaction">
      {beginsDay ? (
        <AppText variant="micro" color={colors.muted3} role="heading" aria-level={2} style={styles.day}>
          {day(transaction.date)}
        </AppText>
      ) : null}
      <View style={[layout.row, styles.row]}>
        <DirectionIcon direction={transaction.direction} isRound />
        <View style={layout.fill}>
          <AppText variant="bodyStrong" numberOfLines={1}>
            {transaction.merchant}
          </AppText>
          {state ? (
            <AppText
              variant="caption"
              color={transaction.status === 'pending' ? colors.warning : colors.muted}
              numberOfLines={1}
            >
              {state}
            </AppText>
          ) : null}
        </View>
        <AppText variant="bodyStrong" color={isCredit ? colors.success : colors.ink}>
          {`${isCredit ? '+' : '−'}${dollars(transaction.amount_cents)}`}
        </AppText>
      </View>
    </CardSlice>
  );
}

const styles = StyleSheet.create({
  last: { paddingBottom: spacing.sm },
  day: { paddingTop: spacing.screen },
  row: { paddingVertical: spacing.sm },
});
