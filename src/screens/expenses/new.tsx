/*
 * Opens the expense form for a company, or redirects to the personal one. The session mode decides
 * this once, when the screen mounts.
 */
import { Redirect } from 'expo-router';
import { useState } from 'react';
import { useTextParams } from '@/core/screen/useTextParams';
import { useSession } from '@/core/session/useSession';
import { CompanyExpenseForm } from '@/features/books/expenses/CompanyExpenseForm';
import { keptLoadName } from '@/features/loads/offline/keptLoads';

export default function NewExpenseScreen() {
  const { load } = useTextParams('load');
  const { mode } = useSession();
  // Who loses the company meanwhile keeps what is typed.
  const [isOwn] = useState(mode === 'personal');
  // The redirect carries no `load`; only the company form receives it, with the name kept for that
  // load.
  return isOwn ? (
    <Redirect href="/personal/expense-new" />
  ) : (
    <CompanyExpenseForm load={load} opened={keptLoadName(load)} />
  );
}
