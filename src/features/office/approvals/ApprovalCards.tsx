/*
 * Draws one waiting request as a card. `AdvanceCard` and `ExpenseCard` turn their record into a
 * label, an amount in cents and a few lines of their own, and hand these to `ApprovalCard`, which
 * lays out the head and adds the buttons. Nothing is held in state here: presses go back to the
 * caller through `choices` and `onShowReceipt`. The `testID` made from the ulid is passed down,
 * and the buttons add `-approve` and `-decline` to it.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { textOr, useTexts } from '@/i18n/i18n';
import {
  AppText,
  Button,
  Card,
  colors,
  dotted,
  formatCents,
  formatDate,
  joined,
  layout,
  radius,
  spacing,
  Touchable,
} from '@/kit';
import { Picture } from '@/platform/ui/Picture';
import { receiptSource } from '../api';
import type { ApprovalAdvance, ApprovalExpense } from '../records';

/** Null for a member who may only look. */
export type Choices = { onApprove: () => void; onDecline: () => void } | null;

/**
 * The hint is drawn with or without a reason; a reason that is null or empty leaves no blank line
 * behind.
 */
export function AdvanceCard({ advance, choices }: { advance: ApprovalAdvance; choices: Choices }) {
  const { t } = useTexts();
  return (
    <ApprovalCard
      label={dotted(t('office.advance'), advance.driver)}
      cents={advance.amount_cents}
      choices={choices}
      testID={`approval-advance-${advance.ulid}`}
    >
      {advance.reason ? <AppText>{advance.reason}</AppText> : null}
      <AppText variant="caption">{t('office.advanceHint')}</AppText>
    </ApprovalCard>
  );
}

/**
 * `onShowReceipt` can be called only for an expense with `has_receipt`, since the picture is its
 * one trigger.
 */
type ExpenseCardProps = { expense: ApprovalExpense; choices: Choices; onShowReceipt: () => void };

/**
 * Date, vendor, load and truck are each passed on only as far as they are there, so an expense
 * with none of them still gets its card. A missing receipt is said in the warning colour instead
 * of being left out, because whoever decides should notice it.
 */
export function ExpenseCard({ expense, choices, onShowReceipt }: ExpenseCardProps) {
  const { t, language } = useTexts();
  const { ulid, category, load_number, truck } = expense;
  // A category without a text of its own is shown by its key with spaces: "road_salt" reads "road
  // salt", and with no driver the label becomes "road salt · —".
  const categoryLabel = textOr(`expenses.category.${category}`, category.replaceAll('_', ' '), t);
  return (
    <ApprovalCard
      label={dotted(categoryLabel, expense.driver ?? '—')}
      cents={expense.amount_cents}
      choices={choices}
      testID={`approval-expense-${ulid}`}
    >
      <AppText variant="caption">
        {dotted(
          expense.expense_date && formatDate(expense.expense_date, language),
          expense.vendor,
          load_number && t('office.onLoad', { load: load_number }),
          truck && `#${truck}`,
        )}
      </AppText>
      {expense.notes ? <AppText>{expense.notes}</AppText> : null}
      {expense.has_receipt ? (
        <Touchable aria-label={t('chats.photo')} onPress={onShowReceipt} testID={`approval-receipt-${ulid}`}>
          <Picture {...receiptSource(ulid)} style={styles.receipt} />
        </Touchable>
      ) : (
        <AppText variant="caption" color={colors.warning}>
          {t('office.noReceipt')}
        </AppText>
      )}
    </ApprovalCard>
  );
}

/**
 * `cents` is a whole number of cents in US dollars, and `testID` is the stem for the ids of the
 * buttons.
 */
type ApprovalCardProps = { label: string; cents: number; choices: Choices; testID: string; children: ReactNode };

/**
 * The frame that both kinds share. With null `choices` the row of buttons is not drawn at all,
 * rather than drawn disabled.
 */
function ApprovalCard({ label, cents, choices, testID, children }: ApprovalCardProps) {
  const { language } = useTexts();
  // Formatted once for two uses: the figure in the head and the `about` text of the buttons, so
  // the two can't differ. 500 cents read "$5.00".
  const amount = formatCents(cents, 'USD', language);
  return (
    <Card style={layout.stackSm} testID={testID}>
      <View style={layout.rowSm}>
        <AppText variant="micro" style={layout.fill}>
          {label}
        </AppText>
        <AppText variant="cardTitle">{amount}</AppText>
      </View>
      {children}
      {choices ? <Actions {...choices} about={joined([label, amount], ', ')} testID={testID} /> : null}
    </Card>
  );
}

/**
 * Takes choices that are not null, so the caller has to check first. The captions are the same on
 * every card; `about` tells the buttons apart, for example "road salt · —, $5.00".
 */
function Actions({ onApprove, onDecline, about, testID }: NonNullable<Choices> & { about: string; testID: string }) {
  const { t } = useTexts();
  return (
    <View style={[layout.rowSm, styles.actions]}>
      <View style={layout.fill}>
        <Button
          variant="secondary"
          label={t('office.decline')}
          onPress={onDecline}
          fullWidth
          about={about}
          testID={`${testID}-decline`}
        />
      </View>
      <View style={layout.fill}>
        <Button
          variant="accent"
          label={t('office.approve')}
          onPress={onApprove}
          fullWidth
          about={about}
          testID={`${testID}-approve`}
        />
      </View>
    </View>
  );
}

/**
 * The receipt has a fixed height, so the card keeps its size while the picture loads and the
 * buttons below it stay where they are.
 */
const styles = StyleSheet.create({
  actions: { marginTop: spacing.xs },
  receipt: { width: '100%', height: 140, borderRadius: radius.cardSm, backgroundColor: colors.chipBg },
});
