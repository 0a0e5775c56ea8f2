/*
 * Checks the path from queue items and server documents to tiles, and from tiles to the lines
 * shown under a photo. Small builders make records with just the fields a case needs, and no
 * screen is rendered.
 */
import { t } from '@/i18n/i18n';
import type { QueueItem } from '@/outbox/items';
import type { Load, LoadDocument } from '../records';
import { formatCoordinates, formatPlaceTime } from './captureTexts';
import { captureNotes } from './photoNotes';
import { bucketPhotos } from './photoTiles';

/**
 * The cast lets a case leave out fields or give another kind, as Q7 does.
 */
const queued = (id: string, more: object): QueueItem =>
  ({ id, kind: 'document', loadUlid: 'L', docType: 'photo', fileUri: `file:///${id}`, ...more }) as QueueItem;
const uploaded = (ulid: string, more: Partial<LoadDocument> = {}): LoadDocument => ({
  ulid,
  type: 'photo',
  url: `https://x.test/${ulid}`,
  ...more,
});
const load = (...documents: LoadDocument[]): Load => ({ ulid: 'L', stops: [], documents });
const keys = (...given: Parameters<typeof bucketPhotos>) => bucketPhotos(...given).map(({ key }) => key);

test('photos waiting on the phone come first, then the newest that the server has', () => {
  const items = [
    queued('Q1', { photoStage: 'seal' }),
    queued('Q2', { photoStage: 'delivery' }),
    queued('Q3', { docType: 'pod', photoStage: 'pickup' }),
    queued('Q4', { loadUlid: 'other' }),
    queued('Q5', { fileUri: '' }),
    queued('Q6', { docType: 'bol' }),
    queued('Q7', { kind: 'accident' }),
    queued('Q8', {}),
  ];
  const record = load(
    uploaded('D1', { photo_stage: 'pickup' }),
    uploaded('D2', { photo_stage: 'exception' }),
    uploaded('D3', { photo_stage: 'delivery' }),
    uploaded('D4', { url: null }),
    uploaded('D5', { type: 'pod', photo_stage: 'pickup' }),
    uploaded('D6', { type: 'scale_ticket' }),
    uploaded('', { url: 'https://x.test/D7' }),
  );
  // Q1, D2 and Q8 show that a seal, an exception and a photo without a stage all count as pickup.
  // Other loads, other document types and a document without a url drop out. The server's part is
  // reversed, so D1, given first, comes last.
  expect(keys('pickup', record, items)).toEqual(['Q1', 'Q8', 'https://x.test/D7', 'D2', 'D1']);
  // Q3 and D5 are proofs of delivery and land here although their stage says pickup.
  expect(keys('delivery', record, items)).toEqual(['Q2', 'Q3', 'D5', 'D3']);
});

test('a photo keeps where and when it was taken on its way to the server', () => {
  // Latitude 0 is a real place, so a check for truthiness would lose it.
  const where = { lat: 0, lng: -87.6, city: 'Chicago' };
  const item = queued('Q', {
    ...where,
    accuracyM: 12,
    capturedAt: '2026-01-15T08:30:12-06:00',
    addressLine: ' ',
    county: 'Cook County',
    region: 'IL',
    captureSource: 'camera',
  });
  const document = uploaded('D', {
    ...where,
    accuracy_m: 12,
    captured_at: '2026-01-15T08:30:12-06:00',
    uploaded_at: '2026-01-15T15:00:00Z',
    address_line: '',
    county: 'Cook County',
    state: 'IL',
    capture_source: 'camera',
  });
  const [before, after] = bucketPhotos('pickup', load(document), [item]);
  expect(before?.capture).toEqual({
    capturedAt: '2026-01-15T08:30:12-06:00',
    lat: 0,
    lng: -87.6,
    accuracyM: 12,
    address: ['Chicago', 'Cook County', 'IL'],
    fromGallery: false,
  });
  // The two sources name their fields differently, such as `region` and `state`, yet must give
  // equal captures, or the notes would change once the photo is sent. The blank address line is
  // left out.
  expect(after?.capture).toEqual(before?.capture);
  expect(after?.uploadedAt).toBe('2026-01-15T15:00:00Z');
});

// A time, a latitude or the gallery as source makes a capture. Accuracy, a town or the camera
// alone doesn't.
test.each<[Partial<LoadDocument>, boolean]>([
  [{ accuracy_m: 5, city: 'Reno' }, false],
  [{ capture_source: 'camera' }, false],
  [{ capture_source: 'gallery' }, true],
  [{ lat: 0 }, true],
])('a photo of which only %j is known', (known, hasCapture) => {
  expect(bucketPhotos('pickup', load(uploaded('D', known)), [])[0]?.capture !== null).toBe(hasCapture);
});

test.each([
  ['camera', []],
  ['gallery', ['Location unavailable', 'From gallery']],
])('of a waiting photo from the %s without a place it says: %j', (captureSource, said) => {
  const [tile] = bucketPhotos('pickup', load(), [
    queued('Q', { capturedAt: '2026-01-15T08:30:12-06:00', captureSource }),
  ]);
  // Cuts off the first line, the time, which both cases share. A camera photo may still be getting
  // its place, so nothing is said about it yet.
  expect(tile && captureNotes(tile, t, 'en').slice(1)).toEqual(said);
});

test('the time and the place are shown as they were there', () => {
  // The digits 14:07:09 are taken as they stand, and the offset of -05:00 shifts nothing. `\s`
  // also accepts the narrow space that some versions of `Intl` put before PM.
  expect(formatPlaceTime('2024-05-03T14:07:09.123-05:00', 'en')).toMatch(/^May 3, 2024, 2:07:09\sPM$/);
  // Text without a clock time comes back unchanged.
  expect(formatPlaceTime('2024-05-03', 'en')).toBe('2024-05-03');
  expect(formatCoordinates(-33.5, 151.25)).toBe('33.50000000S 151.25000000E');
  // Zero counts as north, since only negative degrees take the other letter.
  expect(formatCoordinates(0, -87.629798)).toBe('0.00000000N 87.62979800W');
});
