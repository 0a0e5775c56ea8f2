/*
 * Shows one email of the inbox, or sends the user on to the statement form when the email's status
 * calls for it.
 */
import { Redirect } from 'expo-router';
import { Unread } from '@/core/screen/Unread';
import { useTextParams } from '@/core/screen/useTextParams';
import { BooksPage } from '@/features/books/BooksPage';
import { EmailDetails } from '@/features/books/inbox/EmailDetails';
import { inboxOpensStatement, statementFormOf, useInboxEmail } from '@/features/books/inbox/inbox';

export default function InboxEmailScreen() {
  const read = useInboxEmail(useTextParams('id').id);
  const email = read.data;
  // Decided once the email is read, before any details are drawn. Redirect replaces this route, so
  // going back does not bounce forward again.
  if (email && inboxOpensStatement(email.status)) return <Redirect href={statementFormOf(email)} />;
  return (
    <BooksPage title="vault.inbox.title">{email ? <EmailDetails email={email} /> : <Unread read={read} />}</BooksPage>
  );
}
