/*
 * Tests pickDocuments with a mocked picker and files written under a content address, following
 * them from the choice to the copies in the cache folder.
 */
import { getDocumentAsync } from 'expo-document-picker';
import { Directory, File } from 'expo-file-system';
import { pickDocuments } from './documents';
import { readBytes } from './files';
import { pickedFolders } from './pickedFolders';

jest.mock('expo-document-picker');

test('a drive that sends its files as a stream, which copies as nothing, gives the whole file too', async () => {
  new Directory('content://drive').create({ intermediates: true });
  // The assets carry no size, so the sizes expected below must come from the copies: '%PDF a' is 6
  // bytes.
  const assets = ['a', 'b'].map((name) => {
    const uri = `content://drive/${name}`;
    new File(uri).write(`%PDF ${name}`);
    return { uri, name: `BOL ${name}.pdf`, lastModified: 0 };
  });
  jest.mocked(getDocumentAsync).mockResolvedValue({ canceled: false, assets });
  // Only the first copy makes an empty file. Documents are copied one after another, so 'a' goes
  // through the fallback of reading and writing bytes, and 'b' through the ordinary copy.
  jest.spyOn(File.prototype, 'copy').mockImplementationOnce(async (target) => (target as File).create());

  const picked = (await pickDocuments({ multiple: true, types: ['application/pdf'] })) ?? [];
  // The picker's own copying would stop the app while a drive fetches the file.
  expect(getDocumentAsync).toHaveBeenCalledWith(expect.objectContaining({ copyToCacheDirectory: false }));
  expect(picked).toMatchObject([
    { name: 'BOL a.pdf', size: 6 },
    { name: 'BOL b.pdf', size: 6 },
  ]);
  // Where a sign-out finds them.
  expect(picked.filter(({ uri }) => !pickedFolders.some((folder) => uri.startsWith(folder)))).toEqual([]);
  const contents = await Promise.all(picked.map(({ uri }) => readBytes(uri)));
  expect(contents.map((bytes) => new TextDecoder().decode(bytes))).toEqual(['%PDF a', '%PDF b']);
});
