/*
 * Frames the inbox list in the page shared by the books screens.
 */
import { BooksPage } from '@/features/books/BooksPage';
import { InboxList } from '@/features/books/inbox/InboxList';

export default function StatementInboxScreen() {
  return (
    <BooksPage title="vault.inbox.title">
      <InboxList />
    </BooksPage>
  );
}
