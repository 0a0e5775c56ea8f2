/*
 * Draws one inbox transaction as the front of a SwipeRow. A tap calls onOpen, a drag to the right
 * uncovers the personal panel and a drag to the left the expense panel. The swipes and the screen
 * reader's actions end in the same two callbacks, so both ways of filing stay alike.
 */
import { StyleSheet, View } from 'react-native';
import { AppText, ArrowUpRight, colors, dotted, layout, Touchable, TriangleAlert } from '@/kit';
import { useMoneyTexts } from '../../shared/useMoneyTexts';
import { bankCategoryLabel } from '../bankTexts';
import { DirectionIcon } from '../DirectionIcon';
import type { BankTransaction } from '../records';
import { SwipeRow } from './SwipeRow';

type TransactionRowProps = {
  transaction: BankTransaction;
  onOpen: () => void;
  /**
   * From a swipe this comes only after the row has settled fully open; from a screen reader's
   * action it comes at once, with the row still closed.
   */
  onQuickExpense: () => void;
  onQuickPersonal: () => void;
  /** A row that was swiped open closes when this changes. */
  closings?: number;
};

/** One unfiled transaction. A screen reader offers the two swipes as actions. */
export function TransactionRow({
  transaction,
  onOpen,
  onQuickExpense,
  onQuickPersonal,
  closings,
}: TransactionRowProps) {
  const { t, day, dollars } = useMoneyTexts();
  // The ulid and closings together form closesOn. When closings goes from 1 to 2, "A 1" becomes "A
  // 2" and SwipeRow sets its offset back to 0; a list that reuses the row for transaction B closes
  // it in the same way.
  const { ulid, direction } = transaction;
  // May come out empty. The caption takes it as it is, while the expense panel and action need a
  // label and fall back to the general word.
  const suggestion = bankCategoryLabel(transaction.suggested_category, t);
  const expense = { label: suggestion || t('bank.expense'), onOpen: onQuickExpense };
  const personal = { label: t('bank.personal'), onOpen: onQuickPersonal };
  return (
    <SwipeRow
      left={{ ...personal, color: colors.muted }}
      right={{ ...expense, color: colors.success, icon: ArrowUpRight }}
      closesOn={`${ulid} ${closings}`}
      testID={`transaction-${ulid}`}
    >
      <Touchable
        onPress={onOpen}
        accessibilityActions={[
          { name: 'expense', label: expense.label },
          { name: 'personal', label: personal.label },
        ]}
        onAccessibilityAction={({ nativeEvent: { actionName } }) => {
          // The names must match those in accessibilityActions; another name does nothing.
          if (actionName === 'expense') onQuickExpense();
          if (actionName === 'personal') onQuickPersonal();
        }}
        style={[layout.row, styles.row]}
        testID={`transaction-${ulid}`}
      >
        <DirectionIcon direction={direction} />
        <View style={layout.texts}>
          <AppText variant="bodyStrong" numberOfLines={1}>
            {transaction.merchant}
          </AppText>
          <AppText variant="caption">{dotted(day(transaction.date), suggestion)}</AppText>
          {transaction.dedup_hint ? (
            <View style={layout.rowXs}>
              <TriangleAlert size={12} color={colors.warning} />
              <AppText variant="caption" color={colors.warning} style={layout.fill}>
                {t('bank.dedupHint')}
              </AppText>
            </View>
          ) : null}
        </View>
        <AppText variant="bodyStrong" color={direction === 'credit' ? colors.success : colors.ink}>
          {`${direction === 'credit' ? '+' : ''}${dollars(transaction.amount_cents)}`}
        </AppText>
      </Touchable>
    </SwipeRow>
  );
}

const styles = StyleSheet.create({
  row: { padding: 14 },
});
