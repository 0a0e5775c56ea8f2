/*
 * Tests the page count on bare text and the PDF check on real files in the cache folder.
 */
import { cacheFolder, writeBytes } from '@/platform/files/files';
import { countPdfPages, readPdfInfo } from './pdfInfo';

// A count may stand before or after its type within one node, and the largest wins. The `>` ends a
// node, so the 9 of the outlines doesn't count for the pages before it. A count of 0 falls back to
// counting the four page objects.
test.each([
  ['<< /Type /Pages /Kids [1 0 R] /Count 12 >>', 12],
  ['<< /Count 12 /Kids [1 0 R] /Type /Pages >>', 12],
  ['<</Type/Pages/Count 7>>', 7],
  ['<</Type/Pages/Count 3>> <</Type/Pages/Count 5>>', 5],
  ['<</Type/Pages/Count7>>', null],
  ['<</Type/Pages>> <</Type/Outlines/Count 9>>', null],
  [`<</Type/Pages/Count 0>>${'<</Type /Page /Parent 1 0 R>>'.repeat(4)}`, 4],
  ['%PDF-1.7', null],
])('%s has %j pages', (text, pages) => {
  expect(countPdfPages(text)).toBe(pages);
});

test('a file made to keep the search busy is read in no time', () => {
  const start = Date.now();
  countPdfPages('/Count 1 '.repeat(200_000));
  countPdfPages('/Type /Pages '.repeat(200_000));
  expect(Date.now() - start).toBeLessThan(20_000);
});

const uri = `${cacheFolder}paper.pdf`;
const tree = '%PDF-1.7 <</Type/Pages/Count 3>>';
/**
 * Padded with spaces, one byte each, so `length` is the exact file size.
 */
const paper = (length: number) => new TextEncoder().encode(tree.padEnd(length));
const LIMIT = 8 * 1024 * 1024;

test.each([
  ['one of 8 MiB', paper(LIMIT), { valid: true, pageCount: 3 }],
  ['a larger one', paper(LIMIT + 1), { valid: true, pageCount: null }],
  ['a picture with the name of one', new Uint8Array([0xff, 0xd8, 0xff]), { valid: false, pageCount: null }],
  ['an empty one', new Uint8Array(), { valid: false, pageCount: null }],
])('a PDF file: %s', async (_, bytes, info) => {
  await writeBytes(uri, bytes);
  expect(await readPdfInfo(uri)).toEqual(info);
  // A size passed in must lead to the same answer as one looked up.
  expect(await readPdfInfo(uri, bytes.length)).toEqual(info);
});

test('a file that is gone is no PDF', async () => {
  expect(await readPdfInfo(`${cacheFolder}gone.pdf`)).toEqual({ valid: false, pageCount: null });
});
