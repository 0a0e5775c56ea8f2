/*
 * Opens the statement form, keyed by `inbox` so that another email starts a fresh form.
 */
import { useTextParams } from '@/core/screen/useTextParams';
import { StatementForm } from '@/features/books/statements/StatementForm';

export default function NewPersonalStatementScreen() {
  const { inbox } = useTextParams('inbox');
  return <StatementForm key={inbox} inbox={inbox} />;
}
