/*
 * Frames the tax packages in the books page, under the tax title.
 */
import { BooksPage } from '@/features/books/BooksPage';
import { TaxPackages } from '@/features/books/tax/TaxPackages';

export default function TaxPackageScreen() {
  return (
    <BooksPage title="tax.title">
      <TaxPackages />
    </BooksPage>
  );
}
