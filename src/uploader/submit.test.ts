/*
 * Runs submit against the outbox and files on disk, and looks at the items and file contents that
 * result. The queue is kept offline, so the items stay there to be examined. A test picture is a
 * file whose text is its size, such as "4000x3000", which makes a resized picture readable as its
 * new size. Writing again under the same name changes a file that was already picked, which some
 * tests use to damage or mend it.
 */
import '@/outbox/accountData';
import { waitFor } from '@testing-library/react-native';
import { setToken } from '@/core/api/credentials';
import { clearLocalUserData, uploadsFolder } from '@/core/session/localUserData';
import { type CaptureContext, captureOf, type PickedFile } from '@/media/picked';
import { contentOf, deleteFiles, pickedFile, pickedImage } from '@/media/pictures.testing';
import type { QueueItem } from '@/outbox/items';
import { offlineQueue } from '@/outbox/offlineQueue';
import { signedIn } from '@/outbox/signedIn';
import { listFolder } from '@/platform/files/files';
import { submit } from './submit';

const pdf = async (name: string): Promise<PickedFile> => ({
  uri: await pickedFile('picked.pdf', '%PDF'),
  name,
  mimeType: 'application/pdf',
});

/**
 * Shows what the signed-in account sees of the queue, so its result changes with signedIn.
 */
const queued = () => offlineQueue.getItems().filter((item): item is QueueItem<'document'> => item.kind === 'document');

beforeEach(async () => {
  offlineQueue.setOnline(false);
  await setToken('token-1');
  signedIn.set({ account: '1', company: null });
});

afterEach(async () => {
  offlineQueue.removeAll();
  await deleteFiles();
});

// The longer side comes down to 2000, so 4000x3000 gives 2000x1500, while 1200x800 stays. The last
// picture has neither a file name nor a place: it is called photo.jpg and gets no city from the
// others.
test('photos go one by one, each of an upload-ready size and with its own place', async () => {
  const images = [
    await pickedImage('IMG_1.HEIC', '4000x3000'),
    await pickedImage('IMG_2.final.png', '3000x4000', 'Toledo'),
    await pickedImage('.jpg', '1200x800'),
    { uri: await pickedFile('scan', '1000x1300') },
  ];
  const ids = await submit(images, [], { loadUlid: 'CL1', loadNumber: '812', docType: 'photo', photoStage: 'pickup' });

  expect(queued().map(({ id }) => id)).toEqual(ids);
  expect(
    await Promise.all(queued().map(async ({ fileUri, fileName }) => [fileName, await contentOf(fileUri)])),
  ).toEqual([
    ['IMG_1.jpg', '2000x1500'],
    ['IMG_2.final.jpg', '1500x2000'],
    ['photo.jpg', '1200x800'],
    ['photo.jpg', '2000x2600'],
  ]);
  expect(queued().map(({ city }) => city)).toEqual(['Gary', 'Toledo', 'Gary', undefined]);
  expect(queued()[0]).toMatchObject({ loadNumber: '812', photoStage: 'pickup', mimeType: 'image/jpeg' });
  // Two of the photos share the name photo.jpg, so each needs a file of its own or one would
  // overwrite the other.
  expect(new Set(queued().map(({ fileUri }) => fileUri)).size).toBe(4);
});

test('a photo without a stage is one of the trip', async () => {
  await submit([await pickedImage('a.jpg', '10x10')], [], { loadUlid: 'CL1', docType: 'photo' });
  expect(queued()[0]?.photoStage).toBe('transit');
});

test('the pages of a paper become one PDF, with the place of the first; chosen files follow as they are', async () => {
  const pages = [await pickedImage('1.jpg', '4000x3000'), await pickedImage('2.jpg', '100x200', 'Toledo')];
  const files = [await pdf('../Rate #7'), await pdf('BOL.PDF'), { ...(await pdf('a.png')), mimeType: 'image/png' }];
  // All three chosen files point to this one file. It becomes a picture last, because a.png has to
  // be converted to JPEG; the two PDFs are checked by name and type only.
  await pickedFile('picked.pdf', '500x500');
  await submit(pages, files, { loadUlid: 'CL1', docType: 'bol', photoStage: 'pickup', stopSequence: 2 });

  const [paper, ...others] = queued();
  expect(paper).toMatchObject({ docType: 'bol', stopSequence: 2, city: 'Gary', mimeType: 'application/pdf' });
  expect(paper?.fileName).toMatch(/^bol-\d+\.pdf$/);
  // submit passes a stage on for the type photo alone, although the target here has one.
  expect(paper).not.toHaveProperty('photoStage');
  // The printed pages are embedded in the paper as base64, so decoding them in order shows both
  // their sizes and their sequence.
  const printed = [...(await contentOf(paper?.fileUri ?? '')).matchAll(/base64,([^"]+)/g)].map(([, data]) =>
    atob(data ?? ''),
  );
  expect(printed).toEqual(['2000x1500', '100x200']);
  expect(others.map(({ fileName, mimeType, city }) => [fileName, mimeType, city])).toEqual([
    ['_Rate _7.pdf', 'application/pdf', undefined],
    ['BOL.PDF', 'application/pdf', undefined],
    ['a.jpg', 'image/jpeg', undefined],
  ]);
  // One PDF and three chosen files: the copies of the two pages are not left in the folder.
  expect((await listFolder(uploadsFolder)).length).toBe(4);
});

test('a failure in the middle sends nothing and leaves everything for a second try', async () => {
  const images = [await pickedImage('1.jpg', '10x10'), await pickedImage('2.jpg', '20x20')];
  // Damaged only after it was picked, so the failure comes while submit prepares it, with 1.jpg
  // possibly copied already.
  await pickedFile('2.jpg', 'damaged');
  const files = [await pdf('rate.pdf')];
  const target = { loadUlid: 'CL1', docType: 'photo' as const };
  await expect(submit(images, files, target)).rejects.toMatchObject({ fileName: '2.jpg' });
  expect(queued()).toEqual([]);
  // Also the copy that was being made meanwhile.
  await waitFor(async () => expect(await listFolder(uploadsFolder)).toEqual([]));

  // Mending the file under its old name lets the very same objects be submitted again, as the
  // uploader does after a failure.
  await pickedFile('2.jpg', '20x20');
  await submit(images, files, target);
  expect(await Promise.all(queued().map(({ fileUri }) => contentOf(fileUri)))).toEqual(['10x10', '20x20', '%PDF']);
  expect(await contentOf(files[0]?.uri ?? '')).toBe('%PDF');
});

test('papers that are still being prepared when somebody else signs in stay whole, and their driver’s', async () => {
  let place = (_: CaptureContext) => {};
  // Held open by hand: the item can't become ready until place is called, which leaves time to
  // change the account in between.
  const ready = new Promise<CaptureContext>((resolve) => {
    place = resolve;
  });
  const image = { ...(await pickedImage('1.jpg', '10x10')), capture: captureOf({ captureSource: 'camera' }, ready) };
  const submitted = submit([image], [], { loadUlid: 'CL1', docType: 'photo' });
  // The copy must be on disk before the user data is cleared, or the test wouldn't show that
  // clearing spares it.
  await waitFor(async () => expect(await listFolder(uploadsFolder)).toHaveLength(1));
  await clearLocalUserData();
  await setToken('token-2');
  signedIn.set({ account: '2', company: 'north' });
  place({ captureSource: 'camera' });
  await submitted;
  // The item exists but belongs to account 1, so account 2 doesn't see it; it shows again once
  // account 1 is back.
  expect(queued()).toEqual([]);

  signedIn.set({ account: '1', company: null });
  const [item] = queued();
  expect(item).toMatchObject({ account: '1', company: null });
  expect(await contentOf(item?.fileUri ?? '')).toBe('10x10');
});

// Without pages the type bol must not lead to an empty PDF.
test('nothing to submit queues nothing', async () => {
  expect(await submit([], [], { loadUlid: 'CL1', docType: 'bol' })).toEqual([]);
});
