/*
 * Checks how a cut-off file is recognised by its first and last bytes, and what `wholeFile` then
 * does with it.
 */
import { cacheFolder, deleteFile, fileExists, writeBytes } from './files';
import { isPhoneFull } from './isPhoneFull';
import { isWhole, wholeFile } from './wholeFile';

const uri = `${cacheFolder}new-file`;
/**
 * Makes one byte of each character. `TextEncoder` would turn '\xff' into two, and no JPEG would be
 * recognised.
 */
const write = (content: string) =>
  writeBytes(
    uri,
    Uint8Array.from(content, (letter) => letter.charCodeAt(0)),
  );
/**
 * Longer than the 16,384 bytes read from the end, so the end mark of an early preview lies outside
 * them and can't pass for the real one.
 */
const long = 'x'.repeat(100_000);

afterEach(() => deleteFile(uri));

test.each([
  ['a JPEG', `\xff\xd8${long}\xff\xd9`, true],
  ['a JPEG with a preview in it and notes of the camera behind it', `\xff\xd8\xff\xd9${long}\xff\xd9SEFT notes`, true],
  ['a JPEG that was cut off', `\xff\xd8\xff\xd9${long}`, false],
  ['a PNG', `\x89PNG${long}IEND\xaeB\`\x82`, true],
  ['a PNG that was cut off', `\x89PNG${long}`, false],
  ['a PDF', `%PDF-1.4${long}%%EOF\n`, true],
  ['a PDF that was cut off', `%PDF-1.4${long}`, false],
  ['another kind of file', 'text', true],
  ['an empty file', '', false],
])('%s is whole: %s', async (_, content, whole) => {
  await write(content);
  expect(isWhole(uri)).toBe(whole);
});

test('a new file that was cut off is deleted, and says that the phone is full', async () => {
  await write('%PDF-1.4');
  let failure: unknown;
  try {
    wholeFile(uri);
  } catch (error) {
    failure = error;
  }
  // The error's own words, 'No space left', decide this, however much room there is.
  expect(isPhoneFull(failure)).toBe(true);
  expect(await fileExists(uri)).toBe(false);
});
