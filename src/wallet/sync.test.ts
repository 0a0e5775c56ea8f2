/*
 * Runs `syncWallet` against a fake network and checks what is shown, what is stored and which
 * files lie in the wallet folder. `serve` sets the server's state and empties the request log, a
 * sync brings the phone up to it, and `fetched` or `contents` tells what was asked for or is held.
 * A second `serve` within a test plays a later state of the server. Token, stored list and files
 * outlive a sync, so they are reset around each test.
 */
import { clearAuthStorage, setToken } from '@/core/api/credentials';
import { fakeNetwork } from '@/core/api/network.testing';
import { clearLocalUserData, walletFolder } from '@/core/session/localUserData';
import { dayHere } from '@/kit';
import { listFolder, readBytes } from '@/platform/files/files';
import { settings } from '@/platform/settings';
import { kv } from '@/platform/storage/kv';
import { expiryStatus } from './expiry';
import { localUriFor, type WalletDocument } from './records';
import { readWallet } from './store';
import { syncWallet, WALLET_CACHE_TTL_MS } from './sync';

const network = fakeNetwork();
const LIST = 'GET /api/v1/personal/wallet';
const path = (ulid: string) => `/api/v1/personal/documents/${ulid}/file`;

const paper = (ulid: string, more: WalletDocument = {}): WalletDocument => ({
  ulid,
  type: 'other',
  download_path: path(ulid),
  ...more,
});

/** What the server has: the list under an ETag, with 304 for whoever knows it, and the papers' contents. */
function serve(etag: string, papers: WalletDocument[], contents: Record<string, string | number> = {}) {
  network.requests.length = 0;
  network.answer(LIST, ({ headers }) =>
    headers['if-none-match'] === etag ? { status: 304 } : { body: { data: papers }, headers: { ETag: etag } },
  );
  for (const { ulid } of papers) {
    const content = contents[String(ulid)] ?? `scan of ${ulid}`;
    const answer = typeof content === 'number' ? { status: content } : { text: content };
    network.answer(`GET ${path(String(ulid))}`, answer);
  }
}

const sync = () => syncWallet('dana');
/**
 * The ids of the files asked for, in order: an id is the second-last part of such a path. Entry 0
 * is the list request and is cut off; a later one would show as "personal".
 */
const fetched = () => network.requests.map((request) => request.path.split('/').at(-2)).slice(1);

/**
 * Runs a sync of its own before it reads the files, so it takes the place of `sync()` in a test.
 */
async function contents() {
  const { files } = await sync();
  const texts = Object.entries(files).map(async ([ulid, uri]) => [
    ulid,
    new TextDecoder().decode(await readBytes(uri)),
  ]);
  return Object.fromEntries(await Promise.all(texts));
}

beforeEach(() => setToken('token-1'));
afterEach(async () => {
  jest.restoreAllMocks();
  await clearAuthStorage();
  await clearLocalUserData();
});

test('a sync asks only for what has changed', async () => {
  serve('"1"', [paper('cdl'), paper('card'), paper('permit')]);
  expect(Object.keys((await sync()).files)).toEqual(['cdl', 'card', 'permit']);
  expect(network.requests[1]?.headers).toMatchObject({ authorization: 'Bearer token-1' });

  serve('"1"', [paper('cdl'), paper('card'), paper('permit')]);
  await sync();
  expect(fetched()).toEqual([]);

  // Under the new ETag cdl is unchanged and keeps its file, card differs in its expiry and is
  // fetched again, and permit is off the list, so its file goes.
  serve('"2"', [paper('new'), paper('cdl'), paper('card', { expires_at: '2031-01-01' })], { card: 'renewed' });
  expect(await contents()).toEqual({ new: 'scan of new', cdl: 'scan of cdl', card: 'renewed' });
  expect(fetched()).toEqual(['new', 'card']);
  expect((await listFolder(walletFolder)).sort()).toEqual(['card', 'cdl', 'new']);
});

// The list is stored once before the files, then after the first file and whenever the unsaved
// ones reach count / 20. For 21 that is 1.05, so the 20 files after the first are stored in pairs:
// 1 + 10. For 400 it is 20: the first file, 19 batches and the last 19 files make 21 writes, and
// up to 19 files are unsaved at a time.
test.each([
  { count: 3, writes: 1 + 3, lost: 0 },
  { count: 20, writes: 1 + 20, lost: 0 },
  { count: 21, writes: 1 + 11, lost: 1 },
  { count: 400, writes: 2 + 20, lost: 19 },
])('of $count papers an ended app loses $lost at most, and their list is written $writes times', async (expected) => {
  const papers = Array.from({ length: expected.count }, (_, place) => paper(`paper-${place}`));
  serve('"1"', papers);
  const saved = jest.spyOn(kv, 'set');
  let lost = 0;
  await syncWallet('dana', ({ files }) => {
    // A file that has come is shown first, and then stored or not.
    queueMicrotask(() => {
      const stored = readWallet('dana')?.files ?? {};
      lost = Math.max(lost, Object.keys(files).length - Object.keys(stored).length);
    });
  });
  expect({ count: expected.count, writes: saved.mock.calls.length, lost }).toEqual(expected);
  expect(Object.keys(readWallet('dana')?.files ?? {})).toHaveLength(expected.count);
});

test('the next sync has the files that came before it took over', async () => {
  const papers = Array.from({ length: 45 }, (_, place) => paper(`paper-${place}`));
  serve('"1"', papers);
  await sync();

  serve('"2"', [...papers, paper('cdl'), paper('card')]);
  let next: Promise<unknown> | undefined;
  // The second sync takes over while card is on its way. It asks for card too, so without `??=`
  // this answer would start a third.
  network.answer(`GET ${path('card')}`, () => {
    next ??= sync();
    return { text: 'scan of card' };
  });
  await sync();
  await next;
  expect(fetched()).toEqual(['cdl', 'card', 'personal', 'card']);
  expect(Object.keys(readWallet('dana')?.files ?? {})).toHaveLength(47);
});

test('an old copy stays until the new one is there, and the next sync tries again', async () => {
  serve('"1"', [paper('cdl')], { cdl: 'old' });
  await sync();
  const renewed = [paper('cdl', { expires_at: '2031-01-01' })];
  serve('"2"', renewed, { cdl: 500 });
  expect(await contents()).toEqual({ cdl: 'old' });
  // The ETag is the same, so the list is answered with 304; cdl is still due because its changed
  // entry lost its mark in `fetchedUnder` and the failed download set no new one.
  serve('"2"', renewed, { cdl: 'new' });
  expect(await contents()).toEqual({ cdl: 'new' });
});

test('a copy of more than a week is fetched anew, and serves as long as there is no signal', async () => {
  const start = Date.now();
  serve('"1"', [paper('cdl')], { cdl: 'old' });
  await sync();
  serve('"1"', [paper('cdl')], { cdl: 'new' });
  // The file came at or after `start`, so its age is at most the limit here, and only a greater
  // age makes it due.
  const clock = jest.spyOn(Date, 'now').mockReturnValue(start + WALLET_CACHE_TTL_MS);
  await sync();
  expect(fetched()).toEqual([]);
  clock.mockReturnValue(start + 2 * WALLET_CACHE_TTL_MS);
  network.setOnline(false);
  expect(await contents()).toEqual({ cdl: 'old' });
  network.setOnline(true);
  expect(await contents()).toEqual({ cdl: 'new' });
});

test.each([
  ['an expired token', { status: 401 }],
  ['a broken server', { status: 500 }],
  ["a truck stop's sign-in page", { text: '<html>Welcome</html>' }],
  ['an answer without a list', { body: { message: 'Hello' } }],
  ['a list that is null', { body: { data: null } }],
  ['no signal', 'offline' as const],
])('%s costs no paper', async (_, answer) => {
  serve('"1"', [paper('cdl')]);
  const before = await sync();
  // An answer taken for an empty list would drop cdl from the copy and delete its file.
  network.answer(LIST, answer);
  expect(await sync()).toEqual(before);
  expect(readWallet('dana')).toEqual(before);
});

test('the token never leaves for an address or a file name that the server made up', async () => {
  // The first three have plain ids and fail on their paths, the fourth has a usable path and fails
  // on its id, and the last has neither. They stay listed without a file.
  const odd = [
    paper('a', { download_path: '//evil.test/a' }),
    paper('b', { download_path: 'https://evil.test/b' }),
    paper('c', { download_path: '@evil.test/c' }),
    paper('../../d', { download_path: path('d') }),
    { type: 'other' },
  ];
  serve('"1"', odd);
  const copy = await sync();
  expect(copy.items).toHaveLength(5);
  expect(network.requests).toHaveLength(1);
  expect(localUriFor(copy, 'constructor')).toBeNull();
});

test('a sync that is still running at the sign-out leaves nothing behind', async () => {
  serve('"1"', [paper('cdl'), paper('card')]);
  const shown: unknown[] = [];
  let signOut = Promise.resolve();
  network.answer(`GET ${path('card')}`, async () => {
    // Forgets the calls for the list and for cdl, so that only what is shown after the sign-out
    // counts.
    shown.length = 0;
    clearAuthStorage();
    signOut = clearLocalUserData();
    await signOut;
    return { text: 'late' };
  });
  await syncWallet('dana', (copy) => shown.push(copy));
  await signOut;
  expect(shown).toEqual([]);
  expect(readWallet('dana')).toBeNull();
  expect(await listFolder(walletFolder)).toEqual([]);
});

test("another account's record counts as none, and papers that nobody has read don't count as missing", async () => {
  serve('"1"', [paper('cdl')]);
  await sync();
  network.setOnline(false);
  await expect(syncWallet('sam')).rejects.toMatchObject({ kind: 'network' });
  expect((await sync()).items).toHaveLength(1);
});

test('a wallet that is known to be empty is still that without signal', async () => {
  serve('"1"', []);
  await sync();
  // The stored list is empty but not null, so the copy counts as known and the failed request
  // isn't thrown.
  network.setOnline(false);
  expect((await sync()).items).toEqual([]);
});

test('a demo build asks nobody and has a paper for each state', async () => {
  jest.replaceProperty(settings, 'demo', true);
  network.requests.length = 0;
  const { items } = await sync();
  expect(items.map(({ expires_at }) => expiryStatus(expires_at, dayHere(Date.now())))).toEqual([
    'ok',
    'expired',
    'soon',
    'ok',
  ]);
  expect(network.requests).toEqual([]);
});
