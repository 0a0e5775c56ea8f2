/*
 * Writes one-byte files where the app keeps them, runs `clearLocalUserData` and looks at which are
 * left. Which files are in use comes from the callback registered as 'queue' and, in the last
 * test, from a stored draft. Registrations outlast a test, so the last one sets 'queue' anew.
 */
import { cacheFolder, deleteFile, documentFolder, fileExists, listFolder, writeBytes } from '@/platform/files/files';
import { kv } from '@/platform/storage/kv';
import { registerAccountData, registerFilesInUse } from './accountData';
import { clearLocalUserData, sharedFolder, uploadsFolder } from './localUserData';

const write = (...uris: string[]) => Promise.all(uris.map((uri) => writeBytes(uri, new Uint8Array([1]))));

afterEach(async () => {
  for (const folder of [documentFolder, cacheFolder]) {
    for (const name of await listFolder(folder)) await deleteFile(folder + name);
  }
});

test('copies made for sharing go, and what Android has kept of the answers, and nothing that only looks like one', async () => {
  const gone = [
    `${documentFolder}statement-1.pdf`,
    `${cacheFolder}Calculation-ABC.PDF`,
    `${sharedFolder}w9.pdf`,
    `${cacheFolder}http-cache/5d41402a.1`,
  ];
  // Each misses the pattern or its place: nothing between hyphen and dot, a further ending, text
  // in front, and a subfolder, where the search doesn't look.
  const kept = ['statement-.pdf', 'statement-1.pdf.tmp', 'my-statement-1.pdf', 'old/statement-1.pdf'].map(
    (name) => cacheFolder + name,
  );
  await write(...gone, ...kept);
  await clearLocalUserData();
  expect(await Promise.all(gone.map(fileExists))).toEqual(gone.map(() => false));
  expect(await Promise.all(kept.map(fileExists))).toEqual(kept.map(() => true));
});

test('a file that a driver still has to send survives, also when nobody can tell which those are', async () => {
  // Names are compared decoded on both sides, here as `17-bol page.pdf`, so the escaped space
  // doesn't hide the match.
  const waiting = `${uploadsFolder}17-bol%20page.pdf`;
  const left = `${uploadsFolder}18-left-over.jpg`;
  registerAccountData('broken', () => Promise.reject(new Error('no')), 'sign-out');
  await write(waiting, left);

  // `deleteUnneeded` asks before it deletes, so this failure leaves both files in place.
  registerFilesInUse('queue', () => Promise.reject(new Error('unreadable queue')));
  await clearLocalUserData();
  expect(await Promise.all([waiting, left].map(fileExists))).toEqual([true, true]);

  // Takes the place of the failing callback of the same name; otherwise the leftover would survive
  // again.
  registerFilesInUse('queue', () => [waiting]);
  await clearLocalUserData();
  expect(await Promise.all([waiting, left].map(fileExists))).toEqual([true, false]);
});

test('the originals of photos go, but for those in a draft that waits for its form', async () => {
  const [taken, picked, drafted] = ['ImagePicker/cdl.jpg', 'documents/w9.pdf', 'ImagePicker/receipt.jpg'].map(
    (name) => cacheFolder + name,
  ) as [string, string, string];
  registerFilesInUse('queue', () => []);
  // The draft names one of two photos in the same folder, so the files are spared one by one.
  kv.set('tarvelo.recovered_drafts', JSON.stringify([{ photos: [{ uri: drafted }] }]));
  await write(taken, picked, drafted);
  await clearLocalUserData();
  expect(await Promise.all([taken, picked, drafted].map(fileExists))).toEqual([false, false, true]);
});
