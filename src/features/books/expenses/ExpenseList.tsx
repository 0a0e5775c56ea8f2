/*
 * Lists the expenses of the chosen period. The rows come from useExpenses with the waiting ones
 * first, so they show even while the read has failed; Unread then stands below them as the footer.
 */
import { StyleSheet, View } from 'react-native';
import { List } from '@/core/screen/List';
import { Unread } from '@/core/screen/Unread';
import { useToday } from '@/core/screen/useNow';
import { useTexts } from '@/i18n/i18n';
import { Card, colors, EmptyState, Receipt, spacing } from '@/kit';
import { ExpenseCard } from './ExpenseCard';
import { isInPeriod, type Period } from './periods';
import { useExpenses } from './queries';

export function ExpenseList({ period }: { period: Period }) {
  const { t } = useTexts();
  const { read, rows } = useExpenses();
  const today = useToday();
  const shown = rows.filter((expense) => isInPeriod(expense.expense_date, period, today));
  // Shown only once the read has data, because before that an empty list doesn't mean that there
  // are no expenses. It also appears when the period hides every row.
  const empty = (
    <Card>
      <EmptyState
        icon={<Receipt size={24} color={colors.muted} />}
        title={t('expenses.empty')}
        message={t('expenses.emptyHint')}
      />
    </Card>
  );
  return (
    <List
      data={shown}
      keyExtractor={({ ulid }) => ulid}
      renderItem={({ item }) => <ExpenseCard expense={item} />}
      ListEmptyComponent={read.data ? empty : null}
      ListFooterComponent={
        <View style={shown.length > 0 && styles.belowRows}>
          <Unread read={read} title="expenses.error" />
        </View>
      }
      topInset={0}
    />
  );
}

/**
 * Applied only under rows, so that the footer of an empty list adds no gap.
 */
const styles = StyleSheet.create({ belowRows: { marginTop: spacing.md } });
