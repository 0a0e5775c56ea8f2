/*
 * Checks that a usable type from the picker is kept, while a missing or generic one is replaced by
 * a guess from the file name.
 */
import { getDocumentAsync } from 'expo-document-picker';
import { pickDocument } from './pick';
import { deleteFiles, pickedFile } from './pictures.testing';

jest.mock('expo-document-picker');
afterEach(deleteFiles);

test.each([
  ['Insurance 2026', undefined, 'application/pdf'],
  ['IMG_0001.HEIC', 'application/octet-stream', 'image/jpeg'],
  ['notes.txt', 'text/plain', 'text/plain'],
])('"%s", which a drive calls %s, is taken for %s', async (name, mimeType, type) => {
  // Without a type the key is left out altogether, not set to undefined.
  const asset = { uri: await pickedFile('chosen', '%PDF'), name, lastModified: 0, ...(mimeType && { mimeType }) };
  jest.mocked(getDocumentAsync).mockResolvedValue({ canceled: false, assets: [asset] });
  expect((await pickDocument())?.mimeType).toBe(type);
});
