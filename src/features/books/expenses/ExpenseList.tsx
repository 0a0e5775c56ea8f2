import { useTexts } from '@/i18n/i18n';
import { Card, colors, EmptyState, Receipt } from '@/kit';
import { Unread } from '../Unread';
import { ExpenseCard } from './ExpenseCard';
import { isInPeriod, type Period } from './periods';
import { useExpenses } from './queries';

export function ExpenseList({ period }: { period: Period }) {
  const { t } = useTexts();
  const { read, rows } = useExpenses();
  const shown = rows.filter((expense) => isInPeriod(expense.expense_date, period));
  return (
    <>
      {shown.map((expense) => (
        <ExpenseCard key={expense.ulid} expense={expense} />
      ))}
      <Unread read={read} errorTitle="expenses.error" />
      {read.data && shown.length === 0 ? (
        <Card>
          <EmptyState
            icon={<Receipt size={24} color={colors.muted} />}
            title={t('expenses.empty')}
            message={t('expenses.emptyHint')}
          />
        </Card>
      ) : null}
    </>
  );
}
