/*
 * Checks the uploader's rules with tables of cases, without rendering a screen or touching a file.
 * Rows, page order, sizes and route parameters are each compared with the result of one or two
 * calls. The foot of the screen is run through the whole chain instead: batchOf reads the outbox
 * items, phaseOf names the phase and footerOf words it, so a change in one of the three can break
 * those cases.
 */
import { t } from '@/i18n/i18n';
import type { DocumentType } from '@/media/documentTypes';
import type { UploaderFile } from '@/media/picked';
import type { QueueItem } from '@/outbox/items';
import { batchOf, phaseOf } from './batch';
import { nameOf, subtitleOf } from './DocumentPreviewList';
import { entriesOf, movePage } from './entries';
import { footerOf } from './footer';
import { formatBytes } from './formatBytes';
import { readUploadParams } from './routeParams';

const MB = 1024 * 1024;
const pages = ['a', 'b', 'c'].map((uri) => ({ uri }));
const file = (fields: Partial<UploaderFile>): UploaderFile => ({
  uri: 'file:///1',
  name: 'rate.pdf',
  mimeType: 'application/pdf',
  ...fields,
});

// The three pages fold into one row for a lumper receipt only. As photos, or while no type is
// chosen, each has its own row, and the added file follows them in every case.
test.each<[DocumentType | null, UploaderFile, string[]]>([
  [
    'lumper_receipt',
    file({ pageCount: 2, size: 1.5 * MB }),
    ['Lumper_receipt_812.pdf: 3 pages', 'rate.pdf: 2 pages · 1.5 MB'],
  ],
  [
    'photo',
    file({ pageCount: null, size: 9 * MB }),
    ['Photo 1: Photo', 'Photo 2: Photo', 'Photo 3: Photo', 'rate.pdf: PDF · 9.0 MB'],
  ],
  [
    null,
    file({ name: 'a.png', mimeType: 'image/png' }),
    ['Photo 1: Photo', 'Photo 2: Photo', 'Photo 3: Photo', 'a.png: '],
  ],
])('three pages and a file of type %s', (docType, added, rows) => {
  const entries = entriesOf(docType, pages, [added]);
  expect(entries.map((entry) => `${nameOf(entry, docType, '812', t)}: ${subtitleOf(entry, t)}`)).toEqual(rows);
});

// The target is a place in the finished list: from 0 to 2, "a" is taken out of "abc", leaving
// "bc", and goes in at 2, which gives "bca". Places 3 and -1 don't exist, so the order stays.
test.each([
  [0, 2, 'bca'],
  [2, 0, 'cab'],
  [1, 1, 'abc'],
  [0, 3, 'abc'],
  [-1, 0, 'abc'],
])('a page moved from %i to %i', (from, to, order) => {
  expect(movePage([...'abc'], from, to).join('')).toBe(order);
});

// The edges of rounding: 500 bytes would round to 0 KB and are raised to 1. One byte below a
// megabyte reads 1024 KB, because the unit is chosen before rounding. 1.25 MB becomes 12.5 tenths,
// which round up to 1.3.
test.each([
  [undefined, null],
  [0, null],
  [500, '1 KB'],
  [1536, '2 KB'],
  [MB - 1, '1024 KB'],
  [MB, '1.0 MB'],
  [1.25 * MB, '1.3 MB'],
  [15 * MB, '15.0 MB'],
])('%j bytes read %j', (bytes, text) => {
  expect(formatBytes(bytes)).toBe(text);
});

const waiting = { state: 'pending' } as const;
const failed = { state: 'pending', lastError: 'Network error' } as const;
const sending = { state: 'sending', progress: 0.456 } as const;
const refused = { state: 'refused', lastError: 'Too large' } as const;
const item = (id: string, fields: Pick<QueueItem, 'state'> & Partial<QueueItem>) =>
  ({ id, kind: 'document', ...fields }) as QueueItem;

/** The outbox's items, the ids of the upload, the files added since. */
type Case = [
  string,
  { items?: QueueItem[]; ids?: string[]; offline?: boolean; files?: number; noType?: boolean },
  string,
];

// An id without an item in the outbox counts as delivered, so ids 1 to 3 with items 2 and 3 left
// read "2 of 3". A failed item matters when it is ahead of the batch, not behind it, and a failure
// outranks a missing connection.
test.each<Case>([
  ['nothing yet', {}, 'null, Upload: null'],
  ['a file without a type', { files: 1, noType: true }, 'Choose a document type to upload., Upload 1 file: null'],
  ['two files', { files: 2 }, 'null, Upload 2 files: upload'],
  ['the only one on its way', { ids: ['1'], items: [item('1', sending)] }, 'Uploading… 46%, Done: leave'],
  ['one about to go', { ids: ['1'], items: [item('1', { state: 'sending' })] }, 'Uploading…, Done: leave'],
  [
    'the second of three on its way, another upload behind',
    { ids: ['1', '2', '3'], items: [item('2', sending), item('3', waiting), item('4', failed)] },
    'Uploading 2 of 3 files…, Done: leave',
  ],
  [
    'no connection',
    { ids: ['1'], items: [item('1', waiting)], offline: true },
    'No connection — your files are saved and will send automatically., Done: leave',
  ],
  [
    'a connection that broke',
    { ids: ['1', '2'], items: [item('1', failed), item('2', waiting)], offline: true },
    'Upload failed. Check your connection and try again., Retry failed uploads: retry',
  ],
  [
    'held up by an older entry',
    { ids: ['2'], items: [item('1', failed), item('2', waiting)] },
    'Upload failed. Check your connection and try again., Retry failed uploads: retry',
  ],
  ['all arrived', { ids: ['1', '2'] }, 'Documents uploaded successfully, Done: null'],
  [
    'one rejected, and one of an earlier upload',
    { ids: ['1', '2', '3'], items: [item('9', refused), item('2', refused)] },
    '2 of 3 files uploaded, Done: leave',
  ],
  ['another added since', { ids: ['1'], files: 1 }, 'Documents uploaded successfully, Upload 1 file: upload'],
])('the foot of the screen: %s', (_, { items = [], ids = [], offline, files = 0, noType }, expected) => {
  const batch = batchOf(ids, items, !offline);
  const phase = phaseOf(false, batch);
  const footer = footerOf({ phase, batch, fileCount: files, hasType: !noType, isStored: true }, t);
  expect(`${footer.status}, ${footer.button}: ${footer.action}`).toBe(expected);
});

// Unknown values are dropped rather than passed on: the third case has a type, stage and stop that
// aren't accepted, and reads like an empty link. In the first, the camera wins over the file
// picker because it is earlier in LAUNCHES.
test.each([
  [
    { defaultType: 'bol', lockType: '1', autoCapture: '1', autoFile: '1' },
    { lockedType: 'bol', autoLaunch: 'camera' },
  ],
  [
    { defaultType: 'photo', photoStage: 'seal', stopSequence: '2' },
    { suggestedType: 'photo', photoStage: 'seal', stopSequence: 2 },
  ],
  [{ defaultType: 'invoice', lockType: '1', photoStage: 'lunch', stopSequence: 'x', title: '' }, {}],
  [
    { loadUlid: ['CL1', 'CL2'], loadNumber: '', autoLibrary: '1' },
    { loadUlid: 'CL1', autoLaunch: 'library' },
  ],
])('the parameters %j', (params, expected) => {
  const nothing = { loadUlid: '', loadNumber: null, lockedType: null, suggestedType: null, autoLaunch: null };
  expect(readUploadParams(params)).toEqual({ ...nothing, ...expected });
});
