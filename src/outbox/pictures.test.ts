/*
 * Interrupts the making of upload files with sign-outs, sign-ins, an ended app and removed
 * entries, and then looks at which pictures are left. The helpers play the session and a form:
 * they sign in, enqueue pictures whose files aren't made yet, and leave the rest to the queue. The
 * tests share one offlineQueue, its store and the files on disk, so both are emptied after each of
 * them. The moment of an interruption is chosen by counting microtasks, and settle() then lets the
 * work come to rest before anything is compared.
 */
import './accountData';
import { ImageManipulator } from 'expo-image-manipulator';
import { clearAuthStorage, setToken } from '@/core/api/credentials';
import { clearLocalUserData, uploadsFolder } from '@/core/session/localUserData';
import type { PickedImage } from '@/media/picked';
import { contentOf, deleteFiles, pickedImage } from '@/media/pictures.testing';
import { discardFiles } from '@/media/usePreparedFiles';
import { cacheFolder, listFolder } from '@/platform/files/files';
import { isUnprepared, unprepared } from './items';
import { filesOf } from './kinds';
import { OfflineQueue, offlineQueue } from './offlineQueue';
import { signedIn } from './signedIn';
import { queueStore } from './store';

async function signIn(account: string, token = `token of ${account}`) {
  // The token comes before the account, so that whatever the outbox starts on hearing of the
  // account already finds it.
  await setToken(token);
  signedIn.set({ account, company: null });
}

/** As the session does it, which tells the outbox last. */
async function signOut() {
  await clearAuthStorage();
  await clearLocalUserData();
  signedIn.set(null);
}

/**
 * Writes both pictures anew on each call, since a form's originals are deleted. Their sizes serve
 * as content by which the pages are told apart.
 */
const takePages = async () => [
  await pickedImage('ImagePicker/1.jpg', '10x10'),
  await pickedImage('ImagePicker/2.jpg', '20x20'),
];

const enqueue = (queue: OfflineQueue, pages: PickedImage[]) =>
  queue.enqueuePersonalStatement({
    payload: { period_start: '', period_end: '', employer_name: 'Northline', net_cents: 1 },
    label: 'Northline',
    files: [],
    ...unprepared(pages),
  });

/** As a form does it, which deletes the originals once their copies are there. */
async function send(): Promise<void> {
  // Resolves once the entry is in the queue, not once its files are made, so that a test can sign
  // out in between.
  const pages = await takePages();
  void offlineQueue.ready(enqueue(offlineQueue, pages)).then(
    () => discardFiles(pages),
    () => {},
  );
}

/** The pictures of the present user's entries, once they are ready. */
async function readyPhotos(): Promise<string[]> {
  // Entries that still wait for their files are left out, so a late picture shows as a missing
  // value.
  const items = offlineQueue.getItems().filter((item) => !isUnprepared(item));
  return Promise.all(items.flatMap(filesOf).map(contentOf));
}

const settle = async () => {
  // Awaiting the work itself could hang, since some promises here never settle. Twenty turns of
  // the event loop end in any case.
  for (let turn = 0; turn < 20; turn += 1) await new Promise((resolve) => setImmediate(resolve));
};

afterEach(async () => {
  offlineQueue.removeAll();
  await deleteFiles();
});

test('photos that an ended app has left outlive a sign-out right after the next start, without a connection', async () => {
  await signIn('1');
  const never = () => new Promise<never>(() => {});
  // Writes to the same store as offlineQueue but finishes nothing, which leaves an entry without
  // files, as an ended app would.
  const ended = new OfflineQueue({ storage: queueStore, prepare: never, send: never, now: Date.now, signedIn });
  enqueue(ended, await takePages());
  offlineQueue.setOnline(false);
  offlineQueue.hydrate();
  await signOut();
  await settle();
  await signIn('1');
  expect(await readyPhotos()).toEqual(['10x10', '20x20']);
});

test('whenever a driver signs out after Send, the photos are there when they are back', async () => {
  offlineQueue.setOnline(false);
  // Some fifty steps make the two pictures ready.
  for (let step = 0; step < 60; step += 1) {
    await signIn('1');
    await send();
    // Each await gives up one microtask: round 0 signs out straight after Send, round 59 after 59
    // of them.
    for (let done = 0; done < step; done += 1) await null;
    await signOut();
    await signIn('2');
    await settle();
    await signOut();
    await signIn('1');
    expect({ step, photos: await readyPhotos() }).toEqual({ step, photos: ['10x10', '20x20'] });
    offlineQueue.removeAll();
  }
});

test('a photo that can’t be made ready in the moment of a sign-out stays in the outbox', async () => {
  await signIn('1');
  const taken = [await pickedImage('ImagePicker/1.jpg', 'damaged')];
  void offlineQueue.ready(enqueue(offlineQueue, taken));
  // The token changes before the failure is dealt with. Preparation.ready gives entries up only
  // while its first token is still signed in, so this one stays.
  await signOut();
  await settle();
  // A good picture now lies under the old name, so another attempt can succeed if the entry is
  // still there.
  await pickedImage('ImagePicker/1.jpg', '10x10');
  await signIn('1');
  await settle();
  expect(await readyPhotos()).toHaveLength(1);
});

test('a photo that a sign-in has broken off is made anew', async () => {
  offlineQueue.setOnline(false);
  let breakOff = () => {};
  const broken = new Promise<never>((_, reject) => {
    breakOff = () => reject(new Error('The file that was being written is gone.'));
  });
  await signIn('1');
  // Only the first rendering gets the promise that breaks off; the next attempt renders as usual.
  jest.spyOn(ImageManipulator, 'manipulate').mockReturnValueOnce({ renderAsync: () => broken } as never);
  enqueue(offlineQueue, [await pickedImage('ImagePicker/1.jpg', '10x10')]);
  await settle();
  await signOut();
  // The same account with another token is a new sign-in, and the old rendering fails only after
  // it.
  await signIn('1', 'a new token');
  breakOff();
  await settle();
  expect(await readyPhotos()).toEqual(['10x10']);
});

test('a chosen file that its form has deleted too early is refused with the reason, also if the form doesn’t wait', async () => {
  await signIn('1');
  offlineQueue.setOnline(false);
  const file = { fileUri: '', fileName: '', mimeType: '' };
  // Nothing was written at this address. A mimeType marks a chosen file in prepareFile, which
  // throws a MissingFileError when it isn't there.
  const chosen = { uri: `${cacheFolder}gone.pdf`, fileName: 'rate.pdf', mimeType: 'application/pdf' };
  offlineQueue.enqueueDocument({ loadUlid: 'L', docType: 'bol', ...file, ...unprepared([chosen]) });
  await settle();
  const lastError = expect.stringContaining('no longer on the phone');
  expect(offlineQueue.getItems()).toMatchObject([{ state: 'refused', lastError }]);
});

test('whenever an entry is removed while its photos are made ready, no copy of them stays', async () => {
  await signIn('1');
  offlineQueue.setOnline(false);
  for (let step = 0; step < 60; step += 5) {
    const { id } = enqueue(offlineQueue, await takePages());
    for (let done = 0; done < step; done += 1) await null;
    offlineQueue.remove(id);
    await settle();
    // Also catches a copy that was finished only after its entry had gone.
    expect({ step, files: await listFolder(uploadsFolder) }).toEqual({ step, files: [] });
  }
});
