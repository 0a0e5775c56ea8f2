/*
 * Draws one expense as a card: category, date, amount and status, then vendor, load and a paper
 * clip, then the reason for a rejection. It keeps no state and takes its words and badge tone from
 * ./labels. Rows from the outbox have the same fields as the server's, so both are drawn by the
 * same path.
 */
import { StyleSheet, View } from 'react-native';
import { useTexts } from '@/i18n/i18n';
import { AppText, Badge, Card, colors, formatCents, formatDate, layout, Paperclip, radius, spacing } from '@/kit';
import { categoryLabel, statusLabel, statusTone } from './labels';
import type { Expense } from './records';

export function ExpenseCard({ expense }: { expense: Expense }) {
  const { t, language } = useTexts();
  const { vendor, load, has_receipt, status, reject_reason } = expense;
  // The middle row is left out when it would be empty. Vendor and load read "Red Barn · L-77", and
  // either one alone stands without the dot. A reason needs the status "rejected" as well, since
  // an approved expense can still carry one. An empty currency counts as dollars, like a missing
  // one.
  return (
    <Card elevation="list" style={layout.stackSm} testID="expense-card">
      <View style={layout.pair}>
        <View style={layout.texts}>
          <AppText variant="cardTitle">{categoryLabel(expense.category, t)}</AppText>
          <AppText variant="caption">{formatDate(expense.expense_date, language)}</AppText>
        </View>
        <View style={layout.end}>
          <AppText variant="cardTitle">
            {formatCents(expense.amount_cents, expense.currency || 'USD', language)}
          </AppText>
          <Badge tone={statusTone(status)} style={{ alignSelf: 'flex-end' }}>
            {statusLabel(status, t)}
          </Badge>
        </View>
      </View>
      {vendor || load || has_receipt ? (
        <View style={layout.rowSm}>
          {vendor || load ? (
            <AppText numberOfLines={2} style={styles.details}>
              {vendor}
              {load ? <AppText color={colors.muted}>{vendor ? ` · ${load}` : load}</AppText> : null}
            </AppText>
          ) : null}
          {has_receipt ? (
            <View role="img" aria-label={t('expenses.form.attached')}>
              <Paperclip size={15} color={colors.muted3} />
            </View>
          ) : null}
        </View>
      ) : null}
      {status === 'rejected' && reject_reason ? (
        <AppText variant="caption" color={colors.danger} style={styles.reason}>
          {t('expenses.rejectReason', { reason: reject_reason })}
        </AppText>
      ) : null}
    </Card>
  );
}

/**
 * Lets a long vendor name shrink and wrap, so that the paper clip keeps its place in the row.
 */
const styles = StyleSheet.create({
  details: { flexShrink: 1 },
  reason: { padding: spacing.sm, borderRadius: radius.badge, backgroundColor: colors.dangerBg },
});
