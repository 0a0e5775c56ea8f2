/*
 * Shows one lumper receipt, found by the `ulid` in the route, inside the page frame shared by the
 * books.
 */
import { useTextParams } from '@/core/screen/useTextParams';
import { BooksPage } from '@/features/books/BooksPage';
import { LumperReceipt } from '@/features/books/lumpers/LumperReceipt';

export default function LumperReceiptScreen() {
  return (
    <BooksPage title="lumper.receipt">
      <LumperReceipt ulid={useTextParams('ulid').ulid} />
    </BooksPage>
  );
}
