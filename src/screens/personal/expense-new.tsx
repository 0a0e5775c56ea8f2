import { useTextParams } from '@/core/screen/useTextParams';
import { PersonalExpenseForm } from '@/features/books/own/PersonalExpenseForm';

export default function NewPersonalExpenseScreen() {
  return <PersonalExpenseForm startsPersonal={useTextParams('kind').kind === 'personal'} />;
}
