/*
 * Runs publishDraft, discardIfStale and uploadListingPhotos against a fake network, with
 * serveListing playing the server for listing L1. The usual course is to store a draft, let the
 * first publish fail at a chosen point, change the draft and publish again. The writes the server
 * saw then show what the second try repeated and what it skipped. The stored draft carries the
 * progress from one try to the next, and closing it stands for a restart of the app. The imported
 * selling.testing discards the draft and deletes the files after each test.
 */
import { File as StoredFile, type UploadTask } from 'expo-file-system';
import { fakeNetwork, type NetworkAnswer } from '@/core/api/network.testing';
import { uploadsFolder } from '@/core/session/localUserData';
import { pickedFile } from '@/media/pictures.testing';
import { listFolder } from '@/platform/files/files';
import { createMyListing } from '../../sellerApi';
import type { ListingInput } from '../../sellerRecords';
import { FALLBACK_CATEGORIES } from '../../taxonomy/fallbacks';
import { keepVideo } from '../draft/draftFiles';
import { buildInput } from '../draft/draftRecords';
import { EMPTY_DRAFT, loadListingDraft } from '../draft/listingDraft';
import { storedDraft } from '../draft/storedDraft';
import { OWN, photoFiles, serveListing, truckDraft, writesIn } from '../selling.testing';
import { uploadListingPhotos } from './photoUploader';
import { discardIfStale, publishDraft } from './publishDraft';

const network = fakeNetwork();

/**
 * The input is built from the stored draft at the moment of the call, so a change made between two
 * calls reaches the second one. The repeat key is passed on because the create tests compare it in
 * the request headers.
 */
const publish = () =>
  publishDraft(
    buildInput(storedDraft.get(), FALLBACK_CATEGORIES) as ListingInput,
    () => {},
    ({ input, repeatKey }) => createMyListing(input, undefined, repeatKey),
  );
const pause = (ms: number) => new Promise((resolve) => setTimeout(resolve, ms));

// Puts back the file methods that the video test replaces on the shared prototype, which would
// otherwise stay replaced in later tests.
afterEach(() => jest.restoreAllMocks());

// Photo 3 is refused both times and photo 1 only the first time, so five photos make seven
// attempts and one failure.
test('photos go three at a time with one retry each; a failure stops no other, and no copy stays behind', async () => {
  const server = serveListing(network);
  const flying = { now: 0, most: 0 };
  server.onPhoto = async (number) => {
    flying.now += 1;
    flying.most = Math.max(flying.most, flying.now);
    // The server notes the attempt before it calls onPhoto, so a count of one means that this is
    // the first.
    const isFirstAttempt = server.attempts.filter((other) => other === number).length === 1;
    // Holds the request open long enough for the others to overlap with it; otherwise the peak of
    // three might not be seen.
    await pause(40);
    flying.now -= 1;
    return number === 3 || (number === 1 && isFirstAttempt) ? 'refused' : 'taken';
  };
  const report = jest.fn();
  await expect(uploadListingPhotos('L1', await photoFiles(5), report)).rejects.toMatchObject({ kind: 'server' });
  expect([...server.attempts].sort()).toEqual([1, 1, 2, 3, 3, 4, 5]);
  expect(flying.most).toBe(3);
  // The first report comes before any photo leaves, hence the 0. Photo 3 counts as done too,
  // although it failed.
  expect(report.mock.calls.map(([{ done }]) => done)).toEqual([0, 1, 2, 3, 4, 5]);
  expect(report).toHaveBeenLastCalledWith({ done: 5, total: 5, failed: 1 });
  expect(await listFolder(uploadsFolder)).toEqual([]);
});

test('a second try, after a restart, sends only what is missing and ends with the picked photos in their order', async () => {
  const server = serveListing(network);
  const photoUris = await photoFiles(4);
  storedDraft.change(truckDraft({ photoUris }));
  server.onPhoto = async (number) => (number === 1 ? 'refused' : 'taken');
  await expect(publish()).rejects.toThrow();
  // The ulid is written to the phone as soon as the create is answered, so the photo failure after
  // it doesn't lose the listing.
  expect(loadListingDraft()?.serverUlid).toBe('L1');

  storedDraft.close();
  storedDraft.change({ photoUris: photoUris.slice(0, 3) });
  // Emptied so that a length of one in the next onPhoto marks the first request of the second try.
  server.attempts.length = 0;
  server.onPhoto = async () => (server.attempts.length === 1 ? 'answer lost' : 'taken');
  await publish();
  expect(server.attempts).toEqual([1, 1]);
  // The first try left 20, 30 and 40. In the second, 40 is deleted because its photo was taken
  // out, photo 1 lands as 10 with its answer lost, and the retry lands as 11. The unclaimed 10 is
  // deleted, and sorting turns 20, 30, 11 into this order.
  expect(server.ids).toEqual([11, 20, 30]);
  expect(writesIn(network).filter((write) => !write.includes('photos'))).toEqual([
    'POST',
    'PUT /L1',
    'POST /L1/submit',
  ]);
});

// In the first row each list read shows one new id, which must be the photo just sent. In the
// second, photo 3 is stored as 30 and again as 31, so neither it nor photos 2 and 1, which left
// before any list was read, can be matched. Photo 4 leaves alone afterwards and is recognised, so
// only the first three are deleted and sent again.
test.each([
  ['each is known by the listing’s own list', null, [1, 2, 3, 4]],
  ['those that can’t be told apart go again, but no later one', 3, [1, 1, 2, 2, 3, 3, 3, 4]],
])('where the answers name no id the photos still end in their order: %s', async (_, lost, attempts) => {
  const server = serveListing(network);
  server.namesIds = false;
  server.onPhoto = async (number) => {
    const isFirstAttempt = server.attempts.filter((other) => other === number).length === 1;
    // Each arrives after the list was read for the one before.
    while (network.sentTo(`GET ${OWN}/L1`).length < [3, 2, 1, 4].indexOf(number)) await pause(5);
    // The loop above ends once the list request is sent; this gives its answer time to be made
    // before this photo joins the list.
    await pause(5);
    return number === lost && isFirstAttempt ? 'answer lost' : 'taken';
  };
  storedDraft.change(truckDraft({ photoUris: await photoFiles(4) }));
  await publish();
  // Dividing by ten gives the photo's number back, whichever copy of it was kept.
  expect(server.ids.map((id) => Math.floor(id / 10))).toEqual([1, 2, 3, 4]);
  expect([...server.attempts].sort()).toEqual(attempts);
});

// Going offline is no refusal, so the request stays in the draft with its key. The second try
// repeats it unchanged, still with Waco, and only then sends Austin as an update.
test('a create whose answer was lost is repeated under its key after a restart, and later changes follow it', async () => {
  serveListing(network);
  network.answer(`POST ${OWN}`, 'offline', { body: { data: { ulid: 'L1' } } });
  storedDraft.change(truckDraft());
  await expect(publish()).rejects.toThrow();
  storedDraft.close();
  storedDraft.change({ city: 'Austin' });
  await publish();
  const [first, second] = network.sentTo(`POST ${OWN}`).map(({ headers, json }) => [headers['idempotency-key'], json]);
  expect(first).toMatchObject([expect.any(String), { city: 'Waco' }]);
  expect(second).toEqual(first);
  expect(writesIn(network)).toEqual(['POST', 'POST', 'PUT /L1', 'POST /L1/submit']);
  expect(network.sentTo(`PUT ${OWN}/L1`)[0]?.json).toMatchObject({ city: 'Austin' });
});

// A refusal clears the kept request. In the second row the old Waco request is repeated first, and
// its refusal is swallowed so that a new create with Austin can follow.
test.each<[string, [NetworkAnswer, ...NetworkAnswer[]], string[]]>([
  ['at once', [{ status: 422 }], ['Waco', 'Austin']],
  ['when it is repeated', ['offline', { status: 422 }], ['Waco', 'Waco', 'Austin']],
])('a create that is refused %s gives way to the mended draft', async (_, failures, cities) => {
  serveListing(network);
  network.answer(`POST ${OWN}`, ...failures, { body: { data: { ulid: 'L1' } } });
  storedDraft.change(truckDraft());
  await expect(publish()).rejects.toThrow();
  storedDraft.change({ city: 'Austin' });
  await publish();
  expect(network.sentTo(`POST ${OWN}`).map(({ json }) => json)).toMatchObject(cities.map((city) => ({ city })));
});

test('a video goes from its file, and only once', async () => {
  const uploadAsync = jest.fn(async () => ({ status: 201, body: '{}', headers: {} }));
  // The film leaves through a file upload task, so the task is replaced by one that reports
  // success.
  const task = jest
    .spyOn(StoredFile.prototype, 'createUploadTask')
    .mockReturnValue({ uploadAsync } as Partial<UploadTask> as UploadTask);
  const videoUri = await keepVideo(await pickedFile('clip.mov', 'film'));
  // Watches every way of reading the file's content, to show that publishing doesn't load the film
  // itself. The spies start only after the file has been kept.
  const reads = (['bytes', 'base64', 'text'] as const).map((way) => jest.spyOn(StoredFile.prototype, way));
  const server = serveListing(network);
  network.answer(`POST ${OWN}/L1/submit`, 'offline', { body: {} });
  storedDraft.change(truckDraft({ videoUri, videoDurationSeconds: 42 }));
  await expect(publish()).rejects.toThrow();
  // The second try skips the upload only if the listing shows a video as well as the draft
  // remembering it as sent.
  server.listing.video = { url: 'https://videos.example/1' };
  await publish();
  expect(task.mock.calls).toMatchObject([
    [expect.stringContaining('/L1/video'), { fieldName: 'video', parameters: { duration_seconds: '42' } }],
  ]);
  for (const read of reads) expect(read).not.toHaveBeenCalled();
});

test.each([
  ['is gone', 'GET', ['POST']],
  ['goes at the update', 'PUT', ['PUT /L0', 'POST']],
  ['is published', null, ['POST']],
])('a draft whose listing %s makes a new one', async (_, missing, writes) => {
  serveListing(network);
  network.answer(`GET ${OWN}/L0`, { body: { data: { ulid: 'L0', status: missing ? 'draft' : 'published' } } });
  if (missing) network.answer(`${missing} ${OWN}/L0`, { status: 404 });
  const [photo = ''] = await photoFiles(1);
  // The null entry belongs to L0. Were it carried over to L1, the photo would count as sent and
  // never be uploaded, so a new listing has to start with nothing sent.
  storedDraft.change(truckDraft({ serverUlid: 'L0', photoUris: [photo], sentPhotos: { [photo]: null } }));
  await publish();
  expect(writesIn(network)).toEqual([...writes, 'POST /L1/photos', 'POST /L1/submit']);
});

test('a video that was taken out since the last try is deleted from the listing', async () => {
  serveListing(network);
  // The failing submit comes after the video is remembered as sent, which is how the second try
  // knows there is one to delete.
  network.answer(`POST ${OWN}/L1/submit`, 'offline', { body: {} });
  network.answer(`DELETE ${OWN}/L1/video`, { status: 204 });
  storedDraft.change(truckDraft({ videoUrl: 'https://vimeo.com/1' }));
  await expect(publish()).rejects.toThrow();
  storedDraft.change({ videoUrl: null });
  await publish();
  expect(writesIn(network).slice(-2)).toEqual(['DELETE /L1/video', 'POST /L1/submit']);
});

test('when only the last answer was lost, the second try makes no second listing', async () => {
  const server = serveListing(network);
  network.answer(`POST ${OWN}/L1/submit`, 'offline');
  storedDraft.change(truckDraft());
  await expect(publish()).rejects.toThrow();
  // Plays a submit that did arrive. The content was remembered before submitting and hasn't
  // changed, so the second try stops after reading the status.
  server.listing.status = 'pending_review';
  await publish();
  expect(writesIn(network)).toEqual(['POST', 'POST /L1/submit']);
});

test('a submit that outlasts its account leaves nothing in the next one’s draft', async () => {
  const server = serveListing(network);
  storedDraft.change(truckDraft({ photoUris: await photoFiles(1) }));
  // Discarding during the upload changes the draft's edition, so the next attempt to save progress
  // throws instead of writing.
  server.onPhoto = () => storedDraft.discard().then(() => 'taken');
  await expect(publish()).rejects.toThrow();
  expect([storedDraft.get(), loadListingDraft()]).toEqual([EMPTY_DRAFT, null]);
});

// Only a listing that is gone or no longer a draft ends the stored one; a failed check proves
// neither, so the draft stays.
test.each([
  [{ status: 404 }, ''],
  [{ body: { data: { ulid: 'L1', status: 'published' } } }, ''],
  [{ body: { data: { ulid: 'L1', status: 'draft' } } }, 'My Volvo'],
  ['offline' as const, 'My Volvo'],
])('on opening, the answer %j leaves the title "%s"', async (answer, title) => {
  network.answer(`GET ${OWN}/L1`, answer);
  storedDraft.change(truckDraft({ serverUlid: 'L1' }));
  await discardIfStale();
  expect(storedDraft.get().title).toBe(title);
});

test('what the seller types while the draft is being checked is kept', async () => {
  network.answer(`GET ${OWN}/L1`, { status: 404 });
  storedDraft.change(truckDraft({ serverUlid: 'L1' }));
  // Not awaited yet: the check has already taken hold of the draft, and the change below replaces
  // it, so the comparison after the answer fails and nothing is discarded.
  const check = discardIfStale();
  storedDraft.change({ title: 'My other Volvo' });
  await check;
  expect(storedDraft.get().title).toBe('My other Volvo');
});
