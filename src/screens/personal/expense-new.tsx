/*
 * Opens the expense form, marked as personal only when `kind` is exactly `personal`, with `load`
 * passed along.
 */
import { useTextParams } from '@/core/screen/useTextParams';
import { PersonalExpenseForm } from '@/features/books/own/PersonalExpenseForm';

export default function NewPersonalExpenseScreen() {
  const { kind, load } = useTextParams('kind', 'load');
  return <PersonalExpenseForm startsPersonal={kind === 'personal'} companyLoad={load} />;
}
