/*
 * Pins the exact output of `safeFileName`: forbidden characters turn into underscores before outer
 * dots go, and lengths count whole code points, so 300 trucks become 50.
 */
import { safeFileName } from './fileName';

test.each([
  ['BOL 812 (signed).PDF', 'BOL 812 (signed).PDF'],
  ['Накладная.pdf', 'Накладная.pdf'],
  ['../../databases/app.db', '_.._databases_app.db'],
  ['..%2F..%2Fapp.db', '_2F.._2Fapp.db'],
  ['a"\r\nX-Company-Id: 7.pdf', 'a___X-Company-Id_ 7.pdf'],
  ['.hidden', 'hidden'],
  ['..', 'file'],
  [`${'🚚'.repeat(300)}.pdf`, `${'🚚'.repeat(50)}.pdf`],
  [`a.${'b'.repeat(300)}`, `a.${'b'.repeat(48)}`],
])('%j becomes %j', (name, expected) => {
  expect(safeFileName(name)).toBe(expected);
});
