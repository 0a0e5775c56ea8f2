/*
 * Runs the phone's file functions against real reads and writes, replacing only single methods of
 * `File` or `fetch` to bring about a failure. Most tests put an older file at the target first,
 * then check that it is replaced whole or left untouched. The folder listings at the end show
 * whether a part file stayed behind. All tests share the document and cache folders, so both are
 * emptied after each.
 */
import { File } from 'expo-file-system';
import {
  cacheFolder,
  copyFile,
  deleteFile,
  documentFolder,
  downloadFile,
  fileExists,
  fileSize,
  listFolder,
  moveFile,
  readBytes,
  writeBytes,
} from './files';
import { fileAddress } from './phoneFile';

const text = async (uri: string) => new TextDecoder().decode(await readBytes(uri));
const bytes = (content: string) => new TextEncoder().encode(content);

afterEach(async () => {
  // Without this the failing `write`, `copy` and `fetch` would carry over into the next test.
  jest.restoreAllMocks();
  for (const folder of [documentFolder, cacheFolder]) {
    // A name comes without a slash, and `deleteFile` looks for a file and then a folder, so
    // 'uploads' goes with all that is in it.
    for (const name of await listFolder(folder)) await deleteFile(folder + name);
  }
});

test('a file is moved over an older one, into a folder that did not exist', async () => {
  const target = `${documentFolder}uploads/17-bol.pdf`;
  await writeBytes(target, bytes('old'));
  // Takes the folder away together with the old file, so the move has to make it again.
  await deleteFile(`${documentFolder}uploads`);
  await writeBytes(`${cacheFolder}bol.pdf`, bytes('new'));
  await moveFile(`${cacheFolder}bol.pdf`, target);
  // A move onto itself must return early; an overwriting move would delete the only copy.
  await moveFile(target, target);
  expect(await text(target)).toBe('new');
  expect(await fileExists(`${cacheFolder}bol.pdf`)).toBe(false);
  await copyFile(target, `${cacheFolder}copy.pdf`);
  expect(await fileSize(`${cacheFolder}copy.pdf`)).toBe(3);
  // The missing source has to be noticed before the target is touched, which the next line proves.
  await expect(moveFile(`${cacheFolder}gone.pdf`, target)).rejects.toThrow();
  expect(await text(target)).toBe('new');
});

test('a full phone, which takes only a part, leaves the older file and nothing else', async () => {
  const target = `${documentFolder}bol.pdf`;
  await writeBytes(target, bytes('old'));
  // Creates the file but writes nothing: its size is 0 where 3 bytes were given, so `writeBytes`
  // throws by itself, although `write` reported no error.
  jest.spyOn(File.prototype, 'write').mockImplementation(function (this: File) {
    this.create();
  });
  await expect(writeBytes(target, bytes('new'))).rejects.toThrow('No space left');
  // Leaves an empty 'copy.part.pdf' before it fails, so the listing below shows that the part file
  // was cleaned up.
  jest.spyOn(File.prototype, 'copy').mockImplementation(async (unfinished) => {
    (unfinished as File).create();
    throw new Error('ENOSPC');
  });
  await expect(copyFile(target, target.replace('bol', 'copy'))).rejects.toThrow('ENOSPC');
  expect(await text(target)).toBe('old');
  expect(await listFolder(documentFolder)).toEqual(['bol.pdf']);
});

test('names that mean something in an address stay whole and apart', async () => {
  // Cut at the "#", both loads would end up in one file 'load '; the "%" in '50% paid.pdf' encodes
  // nothing and has to be encoded itself.
  const names = ['load #1.pdf', 'load #2.pdf', 'why?.pdf', 'BOL [1].pdf', '50% paid.pdf', 'Накладная.pdf'];
  for (const name of names) await writeBytes(documentFolder + name, bytes(name));
  expect((await listFolder(documentFolder)).sort()).toEqual([...names].sort());
  for (const name of names) expect(await text(documentFolder + name)).toBe(name);
});

test('an address holds nothing that Android refuses, also when it is made twice', () => {
  const address = 'file:///uploads/BOL %5B1%5D%7B%5E%7D.pdf';
  expect(fileAddress('file:///uploads/BOL [1]{^}.pdf')).toBe(address);
  // The second pass finds only percent signs followed by two hex digits, such as '%5B', and leaves
  // them; otherwise they would become '%255B'.
  expect(fileAddress(address)).toBe(address);
});

test('what is not there is no error to delete, and has no size and no names', async () => {
  await deleteFile(`${cacheFolder}nothing`);
  expect(await fileSize(`${cacheFolder}nothing`)).toBeNull();
  expect(await listFolder(`${cacheFolder}nothing/`)).toEqual([]);
  await writeBytes(`${cacheFolder}wallet/paper.pdf`, bytes('new'));
  // The trailing slash is allowed, and a folder goes even when it isn't empty.
  await deleteFile(`${cacheFolder}wallet/`);
  expect(await listFolder(cacheFolder)).toEqual([]);
});

describe('a download', () => {
  const target = `${cacheFolder}wallet/paper.pdf`;
  // Each call replaces `fetch` with one fixed answer; a test's own headers win over the ETag given
  // to all.
  const answer = (body: BodyInit, status = 200, headers = {}) =>
    jest
      .spyOn(globalThis, 'fetch')
      .mockResolvedValue(new Response(body, { status, headers: { ETag: '"7"', ...headers } }));

  test('is written with its headers known, in place of an older copy', async () => {
    await writeBytes(target, bytes('old'));
    answer('new');
    const result = await downloadFile('https://api.example/paper', target, { headers: { Authorization: 'Bearer 1' } });
    // The header was given as 'ETag' and is read in lower case.
    expect(result).toMatchObject({ status: 200, headers: { etag: '"7"' } });
    expect(await text(target)).toBe('new');
  });

  test('of another status leaves what was there', async () => {
    await writeBytes(target, bytes('old'));
    answer('Not found', 404);
    expect((await downloadFile('https://api.example/paper', target)).status).toBe(404);
    expect(await text(target)).toBe('old');
  });

  // In the last case 5 bytes are announced and 4 arrive. All three answer with status 200, so the
  // status alone can't give them away.
  test.each([
    ['a web page', 'Welcome', { 'Content-Type': 'text/html; charset=utf-8' }],
    ['a web page under another type', '\n<!DOCTYPE html><p>Welcome', { 'Content-Type': 'application/pdf' }],
    ['shorter than it announced', '%PDF', { 'Content-Length': '5' }],
  ])('that is %s fails and leaves what was there', async (_, body, headers) => {
    await writeBytes(target, bytes('old'));
    answer(body, 200, headers);
    await expect(downloadFile('https://api.example/paper', target)).rejects.toMatchObject({ name: 'DownloadError' });
    expect(await text(target)).toBe('old');
  });

  test('that was compressed is not measured by its announced length', async () => {
    // The announced 23 counts compressed bytes while 3 arrive unpacked, so comparing the two would
    // refuse a good file.
    answer('new', 200, { 'Content-Length': '23', 'Content-Encoding': 'gzip' });
    await downloadFile('https://api.example/paper', target);
    expect(await text(target)).toBe('new');
  });

  test('that breaks off leaves nothing behind', async () => {
    const broken = new ReadableStream({
      start: (stream) => stream.enqueue(bytes('half')),
      pull: (stream) => stream.error(new Error('connection lost')),
    });
    answer(broken);
    await expect(downloadFile('https://api.example/paper', target)).rejects.toThrow('connection lost');
    // Not even the 'wallet' folder is there: the download fails before `writeBytes` would make it.
    expect(await listFolder(cacheFolder)).toEqual([]);
  });
});
