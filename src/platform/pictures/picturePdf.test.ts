/*
 * Builds a two-page PDF and reads it back as text, checking the cross-reference offsets, the
 * embedded streams and the placement of each picture.
 */
import { picturePdf } from './picturePdf';

test('every entry of the table leads to its object, and every picture is whole', async () => {
  const picture = (content: string, width: number, height: number) => ({ jpeg: new Blob([content]), width, height });
  const pdf = picturePdf([picture('first', 2000, 1500), picture('second', 100, 50)], { width: 612, height: 792 });
  const text = await pdf.text();

  const table = Number(/startxref\n(\d+)/.exec(text)?.[1]);
  expect(text.slice(table, table + 4)).toBe('xref');
  const starts = [...text.slice(table).matchAll(/^(\d{10}) 00000 n $/gm)].map(([, start]) => Number(start));
  // Catalogue and page tree plus three objects for each of two pages make 8; the free entry ends
  // in f and is not matched.
  expect(starts).toHaveLength(8);
  starts.forEach((start, index) => {
    expect(text.slice(start).startsWith(`${index + 1} 0 obj\n`)).toBe(true);
  });
  expect([...text.matchAll(/DCTDecode \/Length (\d+) >>\nstream\n(\w+)\nendstream/g)].map((found) => found[2])).toEqual(
    ['first', 'second'],
  );
  // Scaled down to the page's width, and never up.
  expect(text).toContain('612.00 0.00 0.00 459.00 0.00 166.50 cm');
  // The 100x50 picture keeps its size and is centred: (612 - 100) / 2 = 256 and (792 - 50) / 2 =
  // 371.
  expect(text).toContain('100.00 0.00 0.00 50.00 256.00 371.00 cm');
});
