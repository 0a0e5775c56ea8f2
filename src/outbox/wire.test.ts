/*
 * Sends entries from the outbox to the sample back end and compares what arrives there with what
 * is expected. `fetch` and the native upload task are replaced, so that both ways end in the
 * server's `inject`; forms are first turned into bytes by Expo's own conversion. `deliver` takes
 * most tests through one cycle: enter offline, write the files, go online, wait until nothing is
 * left to send. It returns the items, their outcomes and the recorded requests. Queue, server and
 * signed-in account are shared, so a test that needs another account or company sets it itself.
 */
import { convertFormDataAsync } from 'expo/src/winter/fetch/convertFormData';
import { File as StoredFile, type UploadOptions, type UploadTask } from 'expo-file-system';
import { clearAuthStorage, setActiveCompanyId, setToken } from '@/core/api/credentials';
import { uploadsFolder } from '@/core/session/localUserData';
import { fileExists, writeBytes } from '@/platform/files/files';
import type { Part } from '../../server/http/form';
import { startServer } from '../../server/testing/startServer';
import { entries, KINDS, noExtras } from './entries.testing';
import type { ItemKind, QueueItem } from './items';
import { filesOf } from './kinds';
import { offlineQueue } from './offlineQueue';
import { send } from './send';
import { signedIn } from './signedIn';
import type { QueueOutcome } from './submissionQueue';

jest.mock('expo-location', () => ({
  // The paper that has only a position is expected to carry `12 Mill Rd`, `Gary` and `IN` from
  // this answer. The place's name and the county must not turn up in its form.
  reverseGeocodeAsync: async () => [
    { name: 'Dock 4', streetNumber: '12', street: 'Mill Rd', city: 'Gary', subregion: 'Lake County', region: 'IN' },
  ],
}));

const COMPANY = '01JCN0RTH11NEFRE1GHTC0MPNY';
const api = startServer();
const realFetch = globalThis.fetch;
const pathOf = (address: string) => new URL(address).pathname;

/** Hands a form to the server in the bytes that the phone makes of it. */
async function post(method: string, address: string, headers: Record<string, string>, form: FormData) {
  // The boundary given here has to match the one in the content type, or the server can't split
  // the parts. That header comes after the given ones, so it wins over a content type among them.
  const { body } = await convertFormDataAsync(form, 'EDGE');
  return api.server.inject({
    method: method as 'POST',
    url: pathOf(address),
    headers: { ...headers, 'content-type': 'multipart/form-data; boundary=EDGE' },
    payload: Buffer.from(body),
  });
}

beforeAll(() => {
  globalThis.fetch = async (address, { method = 'GET', headers: given, body } = {}) => {
    // `Headers` takes any of the shapes that `fetch` allows and gives the names in lower case,
    // which makes a plain object for `inject`.
    const headers = Object.fromEntries(new Headers(given));
    const answer =
      body instanceof FormData
        ? await post(method, String(address), headers, body)
        : await api.server.inject({
            method: method as 'POST',
            url: pathOf(String(address)),
            headers,
            payload: String(body),
          });
    // Only the body and the status go back to the app. The server's headers end here.
    return new Response(answer.body, { status: answer.statusCode });
  };

  // Android writes the fields first and names the file as the phone keeps it.
  jest.spyOn(StoredFile.prototype, 'createUploadTask').mockImplementation(function (
    this: StoredFile,
    address: string,
    { headers = {}, parameters = {}, fieldName = '', mimeType = '' }: UploadOptions = {},
  ) {
    const form = new FormData();
    for (const [name, value] of Object.entries(parameters)) form.append(name, value);
    // Has just what the conversion reads from a file, hence the cast below.
    const content: Pick<File, 'name' | 'type' | 'bytes'> = {
      name: this.name,
      type: mimeType,
      // An arrow function, so that `this` stays the stored file. The bytes are read when the form
      // is converted, which is after `uploadAsync` has been called and not when the task is made.
      bytes: () => this.bytes(),
    };
    form.append(fieldName, content as File);
    // A refusal resolves like a success, with its status and body: telling them apart is left to
    // the code that sends.
    const uploadAsync = async () => {
      const answer = await post('POST', address, headers, form);
      return { status: answer.statusCode, body: answer.body, headers: {} };
    };
    // Nothing can be stopped here. The test about a removed upload brings a task with a `cancel`
    // of its own.
    return { uploadAsync, cancel: () => {} } as Partial<UploadTask> as UploadTask;
  });
});

afterAll(async () => {
  globalThis.fetch = realFetch;
  await clearAuthStorage();
  await api.server.close();
});

/**
 * `bytes of 1-seal.jpg` is what `deliver` writes into the file of that name, so a part with
 * another file's content fails the comparison.
 */
const file = (field: string, name: string): Part => ({
  name: field,
  file: { name, type: 'image/jpeg', bytes: Buffer.from(`bytes of ${name}`) },
});
/**
 * Form fields arrive as text, so numbers and flags are expected as strings, such as `1350` or `0`.
 */
const texts = (fields: Record<string, string>): Part[] =>
  Object.entries(fields).map(([name, value]) => ({ name, value }));

/** What must reach the server: the address, then the JSON or the parts in their order. */
const EXPECTED: Record<ItemKind, [route: string, content: unknown]> = {
  status: ['POST /api/v1/driver/loads/CL1/status', { action: 'arrived', stop_sequence: 1 }],
  document: [
    'POST /api/v1/driver/loads/CL1/documents',
    [
      ...texts({
        type: 'photo',
        photo_stage: 'seal',
        stop_sequence: '1',
        lat: '41.5',
        lng: '-87.25',
        captured_at: '2026-03-02T02:10:00-06:00',
        accuracy_m: '0',
        city: 'Gary',
        capture_source: 'camera',
      }),
      file('file', '1-seal.jpg'),
    ],
  ],
  expense: [
    'POST /api/v1/driver/expenses',
    [
      ...texts({ category: 'tolls', amount_cents: '1350', expense_date: '2026-03-02', load: 'CL1', vendor: 'CAT' }),
      file('receipt', '2-scales.jpg'),
    ],
  ],
  dvir: [
    'POST /api/v1/driver/dvirs',
    [
      ...texts({
        truck: '2478',
        type: 'pre_trip',
        condition: 'defects_noted',
        inspected_at: '2026-03-02T08:10:00.000Z',
        odometer_miles: '0',
        'defects[0][area]': 'brakes',
        'defects[0][description]': 'brakes',
        'defects[0][severity]': 'major',
      }),
      file('defect_photos[brakes][]', '3-brakes.jpg'),
      file('inspection_photos[]', '4-cab.jpg'),
    ],
  ],
  accident: [
    'POST /api/v1/driver/accidents',
    [
      ...texts({
        occurred_at: '2026-03-02T08:20:00.000Z',
        description: 'Hit from behind',
        lat: '41.5',
        lng: '-87.25',
        injuries: '0',
        fatalities: '0',
        tow_away: '0',
        hazmat_release: '0',
        citation_issued: '1',
        police_department: 'Gary PD',
        insurer_notified: '0',
        other_party: '{"name":"Lee","phone":null,"plate":"AB 1","insurer":null,"policy":null}',
        witnesses: '[]',
      }),
      file('photos[]', '5-scene.jpg'),
      { name: 'photo_kinds[0]', value: 'scene' },
      file('photos[]', '6-plate.jpg'),
      { name: 'photo_kinds[1]', value: 'plate' },
    ],
  ],
  personal_load: [
    'POST /api/v1/personal/loads',
    {
      load_date: '2026-03-02',
      origin: 'Reno',
      destination: null,
      broker_or_carrier: null,
      rate_cents: 98000,
      total_miles: 518,
      deadhead_miles: null,
      status: 'delivered',
      notes: null,
    },
  ],
  personal_expense: [
    'POST /api/v1/personal/expenses',
    [
      ...texts({ category: 'tolls', amount_cents: '1350', expense_date: '2026-03-02', vendor: 'CAT' }),
      file('receipt', '7-tires.jpg'),
    ],
  ],
  personal_statement: [
    'POST /api/v1/personal/statements',
    [
      ...texts({
        period_start: '2026-02-22',
        period_end: '2026-02-28',
        employer_name: 'Northline',
        net_cents: '120000',
        gross_cents: '0',
      }),
      file('files[]', '8-page.jpg'),
      file('files[]', '9-page.jpg'),
    ],
  ],
  stop_checklist: ['PATCH /api/v1/driver/loads/CL1/stops/1', { trailer_number: 'V53120', seal_number: null }],
  load_exception: [
    'POST /api/v1/driver/loads/CL1/exceptions',
    {
      kind: 'seal_broken',
      stop_sequence: 1,
      trailer_number: null,
      expected_seal: '771',
      found_seal: null,
      note: null,
    },
  ],
  fuel_log: [
    'POST /api/v1/personal/fuel-logs',
    [
      ...texts({ filled_at: '2026-03-02', gallons: '41.25', amount_cents: '16000', odometer_miles: '0' }),
      file('receipt', '10-fuel.jpg'),
    ],
  ],
  training_attempt: [
    'POST /api/v1/training/attempts',
    { attempts: [expect.objectContaining({ client_attempt_id: 'attempt-1', lesson_ulid: 'lesson-1' })] },
  ],
};

/**
 * Enters something without signal, and waits until the queue is empty again. Fails at the first entry that stays in it:
 * the sample back end has no route for its kind, for example.
 */
async function deliver(enter: () => unknown, files: 'with files' | 'without files' = 'with files') {
  const outcomes: QueueOutcome[] = [];
  const stop = offlineQueue.addOutcomeListener((outcome) => outcomes.push(outcome));
  // Offline first: otherwise the queue could reach for a file before it is written below.
  offlineQueue.setOnline(false);
  enter();
  // Taken before the sending, because items leave the queue once they are through.
  const items = offlineQueue.getItems();
  for (const uri of files === 'with files' ? items.flatMap(filesOf) : []) {
    // The content follows from the last part of the path: a file that ends in `/2-scales.jpg`
    // holds `bytes of 2-scales.jpg`.
    await writeBytes(uri, new TextEncoder().encode(`bytes of ${uri.split('/').at(-1)}`));
  }
  // Subscribes before the queue goes online, so that no change is missed.
  const idle = new Promise<void>((resolve, reject) => {
    const unsubscribe = offlineQueue.subscribe(() => {
      // Refused items stay in the queue but won't be sent in this run, so they don't hold up the
      // end. Their outcomes tell of them.
      const waiting = offlineQueue.getItems().filter((item) => item.state !== 'refused');
      // An attempt is counted when a sending fails and the item stays for another try. Failing
      // here names the kind and its error at once, where the test would otherwise run into its
      // time limit.
      const failed = waiting.find(({ attempts }) => attempts > 0);
      if (waiting.length > 0 && !failed) return;
      unsubscribe();
      if (failed) reject(new Error(`${failed.kind}: ${failed.lastError}`));
      else resolve();
    });
  });
  // Drops what earlier steps have asked of the server. It has to happen before going online, or
  // the first requests would be lost.
  api.control.requests = [];
  offlineQueue.setOnline(true);
  await idle;
  stop();
  return { items, outcomes, requests: api.control.requests };
}

let token: string;

beforeAll(async () => {
  token = await api.signIn('driver');
  await setToken(token);
  // Entries take on the account and company that are signed in when they are made, so this must be
  // set before the first one.
  signedIn.set({ account: '1', company: COMPANY });
});

test('every kind reaches the server as it expects it, with its bytes, and leaves nothing behind', async () => {
  const { items, outcomes, requests } = await deliver(() => KINDS.map((kind) => entries[kind](offlineQueue)));
  // One success for each item, in the order of entry, with the item as it was before the sending.
  expect(outcomes).toEqual(items.map((item) => ({ type: 'success', item })));
  // A request has either JSON or parts, and whichever it has is compared. The order of the parts
  // counts, too.
  expect(requests.map(({ method, path, json, parts }) => [`${method} ${path}`, json ?? parts])).toEqual(
    KINDS.map((kind) => EXPECTED[kind]),
  );
  // The key that an item got when it was entered goes along as a header, so each request can be
  // matched to its item.
  expect(requests.map(({ headers }) => headers['idempotency-key'])).toEqual(
    items.map(({ idempotencyKey }) => idempotencyKey),
  );
  // A set, so that one request with another token or with none would add a second member.
  expect(new Set(requests.map(({ headers }) => headers.authorization))).toEqual(new Set([`Bearer ${token}`]));
  for (const { path, parts = [], headers } of requests) {
    // Holds for the own expense and the fuel log, which go without a company. The statement's
    // files are named `files[]`, so it is expected to carry the company, as the own load does.
    const isOwnUpload = path.startsWith('/api/v1/personal/') && parts.some(({ name }) => name === 'receipt');
    // The path stands on both sides only to name the request when the comparison fails.
    expect([path, headers['x-company-id']]).toEqual([path, isOwnUpload ? undefined : COMPANY]);
  }
  const files = items.flatMap(filesOf);
  // As many files as file parts: without this, the check below would also pass if the items named
  // no files at all.
  expect(files).toHaveLength(requests.flatMap(({ parts = [] }) => parts.filter((part) => 'file' in part)).length);
  expect(await Promise.all(files.map(fileExists))).toEqual(files.map(() => false));
});

test('an upload that is removed on its way ends on the phone, too', async () => {
  const cancel = jest.fn();
  // Resolves once the upload has begun. The upload itself never ends, so the removal is sure to
  // catch it on its way.
  const begun = new Promise<void>((resolve) => {
    const uploadAsync = () => {
      resolve();
      return new Promise<never>(() => {});
    };
    // Applies to one task only; later tests get the usual upload again.
    jest
      .mocked(StoredFile.prototype.createUploadTask)
      .mockReturnValueOnce({ uploadAsync, cancel } as Partial<UploadTask> as UploadTask);
  });
  offlineQueue.setOnline(false);
  const item = entries.expense(offlineQueue);
  // A single byte is enough, since this upload doesn't reach the server, but the file has to
  // exist.
  for (const uri of filesOf(item)) await writeBytes(uri, new Uint8Array(1));
  offlineQueue.setOnline(true);
  await begun;
  offlineQueue.remove(item.id);
  // Lets the promise callbacks that the removal has set off run before the count is checked.
  await new Promise((resolve) => setImmediate(resolve));
  expect(cancel).toHaveBeenCalledTimes(1);
});

/**
 * The null `vendor` tells the two ways apart: the form in the first case leaves it out, the JSON
 * in the second carries it.
 */
const spending = { amount_cents: 900, expense_date: '2026-03-02', vendor: null, notes: '' };
const ownExpense = { category: 'food', ...spending, personal_load: null, truck: null, trailer: null };
/**
 * The name is also the last part of the path, from which `deliver` makes the content.
 */
const stored = (name: string) => ({
  fileUri: `${uploadsFolder}${name}`,
  fileName: name,
  mimeType: 'image/jpeg',
});

test.each<[string, () => unknown, unknown]>([
  [
    'an expense without a receipt still goes as a form',
    () => offlineQueue.enqueueExpense({ payload: { category: 'tolls', ...spending, ...noExtras, location_lat: 41 } }),
    texts({ category: 'tolls', amount_cents: '900', expense_date: '2026-03-02' }),
  ],
  [
    'an own expense without a receipt goes as JSON, with what is empty',
    () => offlineQueue.enqueuePersonalExpense({ payload: ownExpense }),
    ownExpense,
  ],
  [
    'a delivery names no stop',
    () => offlineQueue.enqueueStatus({ loadUlid: 'CL2', action: 'delivered' }),
    { action: 'delivered' },
  ],
  [
    'an inspection of a sound trailer',
    () =>
      offlineQueue.enqueueDvir({
        payload: {
          unit_type: 'trailer',
          unit: 'V53120',
          unit_ulid: 'TR1',
          inspection_type: 'post_trip',
          odometer: null,
          defects: [],
          attested: true,
          confirmed_at: '2026-03-02T08:10:00.000Z',
        },
      }),
    texts({
      trailer: 'TR1',
      type: 'post_trip',
      condition: 'satisfactory',
      inspected_at: '2026-03-02T08:10:00.000Z',
    }),
  ],
  [
    'a paper with nothing but its position gets the address on its way',
    () =>
      offlineQueue.enqueueDocument({
        loadUlid: 'CL1',
        docType: 'bol',
        lat: 41.5,
        lng: -87.25,
        county: ' ',
        ...stored('11-bol.jpg'),
      }),
    [
      ...texts({ type: 'bol', lat: '41.5', lng: '-87.25', address_line: '12 Mill Rd', city: 'Gary', state: 'IN' }),
      file('file', '11-bol.jpg'),
    ],
  ],
])('%s', async (_, enter, content) => {
  const { outcomes, requests } = await deliver(enter);
  // Exactly one request, compared as a whole: a field too many fails as well, such as the
  // `location_lat` of 41 in the first case.
  expect(requests.map(({ json, parts }) => json ?? parts)).toEqual([content]);
  expect(outcomes).toEqual([expect.objectContaining({ type: 'success' })]);
});

test('a refusal comes back in the server’s words, and a paper that is gone does not hold up the next one', async () => {
  // The paper is entered first, yet its outcome is expected last, after both steps have had their
  // answers. It makes no request: the three are one for the closed load and two for the unknown
  // one.
  const { outcomes, requests } = await deliver(() => {
    offlineQueue.enqueueDocument({ loadUlid: 'CL4', docType: 'other', ...stored('gone.jpg') });
    offlineQueue.enqueueStatus({ loadUlid: 'CL4', action: 'delivered' });
    offlineQueue.enqueueStatus({ loadUlid: 'nowhere/..', action: 'delivered' });
  }, 'without files');
  expect(outcomes).toEqual([
    expect.objectContaining({ type: 'conflict', message: 'This load is closed already.' }),
    expect.objectContaining({ type: 'conflict', message: '' }),
    expect.objectContaining({ type: 'conflict', message: expect.stringContaining('no longer on the phone') }),
  ]);
  // A load that nobody knows is asked for twice.
  expect(requests).toHaveLength(3);
});

test('what was entered for no company goes to none, whichever is chosen by now', async () => {
  // Chosen on the phone before the entries are made, so a request that took its company from here
  // would show it.
  await setActiveCompanyId(COMPANY);
  signedIn.set({ account: '1', company: null });
  const { requests } = await deliver(() => {
    entries.personal_load(offlineQueue);
    entries.expense(offlineQueue);
    // Switches while the queue is still offline: the entries were made under no company but are
    // sent under this one.
    signedIn.set({ account: '1', company: COMPANY });
  });
  expect(requests.map(({ headers }) => headers['x-company-id'])).toEqual([undefined, undefined]);
});

test('nobody’s entry leaves under another driver’s name, even if that one signs in while it is being prepared', async () => {
  // The item keeps account `1`, under which it is made. The switch that follows comes before
  // `send` is called with it.
  const item = entries.status(offlineQueue);
  signedIn.set({ account: '2', company: null });
  api.control.requests = [];
  const control = { signal: new AbortController().signal, onProgress: () => {} };
  // Calls `send` directly, past the queue, to see the error that it raises itself.
  await expect(send(item as QueueItem, control)).rejects.toMatchObject({ status: 401 });
  // The server has recorded nothing, so the 401 was raised on the phone before any request went
  // out.
  expect(api.control.requests).toEqual([]);
});
