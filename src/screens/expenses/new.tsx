import { Redirect } from 'expo-router';
import { useTextParams } from '@/core/screen/useTextParams';
import { useSession } from '@/core/session/useSession';
import { CompanyExpenseForm } from '@/features/books/expenses/CompanyExpenseForm';
import { keptLoadName } from '@/features/loads/offline/keptLoads';

export default function NewExpenseScreen() {
  const { load } = useTextParams('load');
  return useSession().mode === 'personal' ? (
    <Redirect href="/personal/expense-new" />
  ) : (
    <CompanyExpenseForm load={load} opened={keptLoadName(load)} />
  );
}
