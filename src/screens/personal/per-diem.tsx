/*
 * Frames the list of days away in the books page, under the per diem title.
 */
import { BooksPage } from '@/features/books/BooksPage';
import { AwayDays } from '@/features/books/perDiem/AwayDays';

export default function PerDiemScreen() {
  return (
    <BooksPage title="perDiem.title">
      <AwayDays />
    </BooksPage>
  );
}
