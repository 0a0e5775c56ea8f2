/*
 * Tests which cost row a premium ends up in: a new one, a renewed one, or none when the user goes
 * back. A small fake server keeps its rows in an array that the tests compare at the end, and it
 * can carry out a write and then lose the answer. The table of cases plays the question and the
 * save one after the other, as a user would. The tests around it cover a removal whose answer is
 * lost, and a row from another device that arrives during the save.
 */
import { QueryClientProvider } from '@tanstack/react-query';
import { act, renderHook, waitFor } from '@testing-library/react-native';
import type { ReactNode } from 'react';
import { fakeNetwork, lateAnswer } from '@/core/api/network.testing';
import { createQueryClient } from '@/core/api/queryClient';
import { clearAccountData } from '@/core/session/accountData';
import { meAnswer, openApp, resetPhone } from '@/core/session/session.testing';
import { closeDialog, useCurrentDialog } from '@/platform/ui/dialogs';
import { useCosts } from '../queries';
import type { Cost, CostInput } from './costRecords';
import { cost } from './costs.testing';
import { useCostWriter, usePremiumWriter } from './useCostWriter';

const network = fakeNetwork();
const COSTS = '/api/v1/personal/costs';

// The tests reuse the same ids, such as C1 and NEW, so account data left by one must not reach the
// next.
afterEach(() => clearAccountData());

/** The server with these rows; the first answer to a write is lost after it was carried out, when `isLost`. */
function keepRows(rows: Cost[], isLost: boolean) {
  // Rows by the idempotency key they were made with. A POST that is repeated with its key finds
  // its row here and adds no second one.
  const made = new Map<string | undefined, Cost>();
  let isNext = isLost;
  // Callers change the rows before they get here, so a thrown error means "done, but not
  // confirmed". The flag is cleared before the throw: one answer is lost and the next write is
  // confirmed.
  const answered = (data: Cost) => {
    if (!isNext) return { body: { data } };
    isNext = false;
    throw new TypeError('Network request failed');
  };
  // Hands out the live array, so a list that is fetched after a write shows its effect.
  network.answer(`GET ${COSTS}`, () => ({ body: { data: rows } }));
  network.answer(`POST ${COSTS}`, ({ json, headers }) => {
    const key = headers['idempotency-key'];
    const row =
      made.get(key) ?? cost({ ...(json as CostInput), ulid: 'NEW', equipable: { type: 'truck', ulid: 'ET1' } });
    if (!made.has(key)) rows.push(row);
    // A repeated POST returns the row as it was made and ignores a new amount. A correction from
    // 500 to 600 can therefore reach the row only through a PUT.
    made.set(key, row);
    return answered(row);
  });
  // Answers are set up by path in advance. NEW is included because a POST may create it later and
  // the next step may then change it.
  for (const row of [...rows, cost({ ulid: 'NEW' })]) {
    // Looked up at each request, since an earlier removal shifts the positions.
    const find = () => rows.findIndex(({ ulid }) => ulid === row.ulid);
    network.answer(`PUT ${COSTS}/${row.ulid}`, ({ json }) => {
      // The body names the owner by type and ulid, while a row holds one object for both. Leaving
      // these out keeps the row's own `equipable` intact.
      const { equipable: _, equipable_type: __, ...fields } = json as CostInput;
      return answered(Object.assign(rows[find()] ?? row, fields));
    });
    network.answer(`DELETE ${COSTS}/${row.ulid}`, () => {
      rows.splice(find(), 1);
      return { status: 204 };
    });
  }
}

/**
 * A yearly policy of the truck ET1 without dates; the cases differ in label and amount alone.
 */
const premium = (label: string, amount: number): CostInput => ({
  category: 'insurance',
  label,
  measure: 'fixed_cents',
  amount,
  frequency: 'annual',
  active: true,
  starts_on: null,
  ends_on: null,
  equipable_type: 'truck',
  equipable: 'ET1',
});

const DAMAGE = 'Physical damage insurance';

/**
 * Buttons are found by their exact text, so this has to match to the letter, the curved apostrophe
 * included.
 */
const NONE = 'None, it’s another policy';

/** Presses the buttons one after the other, and saves the premium unless the user goes back. */
type Step = { body: CostInput; pressed?: string };

function cacheFor() {
  const client = createQueryClient();
  // Finished mutations stay until client.clear(), so no timer for dropping them outlives a test.
  client.setDefaultOptions({ mutations: { gcTime: Number.POSITIVE_INFINITY } });
  const wrapper = ({ children }: { children: ReactNode }) => (
    <QueryClientProvider client={client}>{children}</QueryClientProvider>
  );
  return { client, wrapper };
}

// Two policies share category and label, so only their ids tell them apart. The first is removed,
// but the answer is lost; the premium entered next must become a row of its own and leave the
// 180000 of the second alone.
test('a premium that is removed and entered anew takes the place of no other policy’s', async () => {
  const [liability, cargo] = [cost({ ulid: 'C1', amount: 1_200_000 }), cost({ ulid: 'C2', amount: 180_000 })];
  const rows = [liability, cargo].map((row) => ({ ...row, category: 'insurance', label: 'Insurance' }));
  keepRows(rows, false);
  // Once the row is gone, a second DELETE or a PUT to it gets a 404.
  const gone = { status: 404, body: { message: 'Gone.' } };
  // Takes the row out first and fails afterwards, as when the connection breaks after the server
  // has done its work.
  const loseAnswer = () => {
    rows.shift();
    throw new TypeError('Network request failed');
  };
  network.answer(`DELETE ${COSTS}/C1`, loseAnswer, gone);
  network.answer(`PUT ${COSTS}/C1`, gone);
  const { client, wrapper } = cacheFor();
  const list = renderHook(useCosts, { wrapper });
  await waitFor(() => expect(list.result.current.data).toHaveLength(2));
  const sheet = renderHook(() => useCostWriter(rows[0]), { wrapper });
  // The removal may reject because its answer is lost. The catch lets the test go on to the save,
  // as a user would who tries again.
  await act(() => sheet.result.current.remove().catch(() => {}));
  await act(() => sheet.result.current.save(premium('Insurance', 1_300_000)));
  for (const { unmount } of [list, sheet]) unmount();
  client.clear();
  // The second policy moves up to the front and the new row is appended after it.
  expect(rows.map(({ amount }) => amount)).toEqual([180_000, 1_300_000]);
});

// Each case gives the rows before, the steps, the rows after, and whether the first answer is
// lost. Rows are written as a label, an amount in cents and, if not yearly, the frequency. The
// buttons show the price of the row they stand for: "$4.00" is the row of 400, and "$150.00 $/mo"
// the monthly one of 15000.
test.each<[string, string[], Step[], string[], boolean?]>([
  ['a first one gets a row', [], [{ body: premium('Insurance', 500) }], ['Insurance 500']],
  [
    'a renewed one changes its row, also in another language',
    ['Insurance 300', 'Insurance 400'],
    [{ body: premium('Seguro', 500), pressed: '$4.00' }],
    ['Insurance 300', 'Seguro 500'],
  ],
  [
    'one by the month is named as such',
    ['Insurance 15000 monthly'],
    [{ body: premium('Insurance', 500), pressed: '$150.00 $/mo' }],
    ['Insurance 500'],
  ],
  [
    'that of another policy is added',
    ['Insurance 1200000'],
    [{ body: premium('Insurance', 180000), pressed: NONE }],
    ['Insurance 1200000', 'Insurance 180000'],
  ],
  [
    'physical damage has its own',
    [`${DAMAGE} 400`],
    [{ body: premium('Insurance', 500) }],
    [`${DAMAGE} 400`, 'Insurance 500'],
  ],
  [
    'physical damage is known in another language',
    ['Insurance 300', `${DAMAGE} 400`],
    [{ body: premium('Seguro de daños físicos', 500), pressed: '$4.00' }],
    ['Insurance 300', 'Seguro de daños físicos 500'],
  ],
  ['an emptied row takes it', ['Insurance 0'], [{ body: premium('Insurance', 500) }], ['Insurance 500']],
  [
    'an emptied row doesn’t take that of another one',
    ['Insurance 0', 'Insurance 400'],
    [{ body: premium('Insurance', 500), pressed: '$4.00' }],
    ['Insurance 0', 'Insurance 500'],
  ],
  [
    'who goes back sends nothing, and is asked again',
    ['Insurance 400'],
    [
      { body: premium('Insurance', 500), pressed: 'Cancel' },
      { body: premium('Insurance', 600), pressed: '$4.00' },
    ],
    ['Insurance 600'],
  ],
  [
    'after a lost answer the first one is corrected',
    [],
    [{ body: premium('Insurance', 500) }, { body: premium('Insurance', 600) }],
    ['Insurance 600'],
    true,
  ],
  [
    'after a lost answer that of another policy is corrected, and nobody is asked again',
    ['Insurance 400'],
    [{ body: premium('Insurance', 500), pressed: NONE }, { body: premium('Insurance', 600) }],
    ['Insurance 400', 'Insurance 600'],
    true,
  ],
])('the premium of a paper: %s', async (_, before, steps, after, isLost = false) => {
  const rows = before.map((text, at) => {
    // Splits only at a space before a digit or before "monthly", so a label keeps its own spaces:
    // "Physical damage insurance 400" gives the label and "400", and the frequency falls back to
    // annual.
    const [label = '', amount, frequency = 'annual'] = text.split(/ (?=\d|monthly)/) as [
      string,
      string,
      Cost['frequency']?,
    ];
    return cost({ ulid: `C${at}`, category: 'insurance', label, amount: Number(amount), frequency });
  });
  keepRows(rows, isLost);
  const { client, wrapper } = cacheFor();
  // The dialog and the writer share one render, so `result.current` shows the question that `ask`
  // has opened.
  const { result, unmount } = renderHook(() => ({ dialog: useCurrentDialog(), ...usePremiumWriter() }), { wrapper });
  for (const { body, pressed } of steps) {
    // Not awaited yet: when a question comes up, the answer depends on the button that is pressed
    // below, and waiting here would block the test.
    const asked = result.current.ask(body, new AbortController().signal);
    if (pressed) {
      await waitFor(() => expect(result.current.dialog).not.toBeNull());
      const { dialog } = result.current;
      const button = dialog?.buttons.find(({ text }) => text === pressed);
      // A button that isn't found closes nothing. `void` makes the callback return undefined, so
      // that act treats it as synchronous.
      act(() => void (dialog && button && closeDialog(dialog, button)));
    }
    // A step that ends with "Cancel" must not get as far as the save. The catch is for the lost
    // answer, after which the next step has to correct the row that was already made.
    if (await asked) await result.current.save(body).catch(() => {});
  }
  unmount();
  client.clear();
  expect(rows.map(({ label, amount }) => `${label} ${amount}`)).toEqual(after);
});

// The writer starts from an empty list, while the server already has a row from elsewhere. Both
// cases expect the same end: the row is renewed and no double is made, whatever the account says
// by then.
test.each([
  ['stays in the company', true],
  ['turns out to have left the company', false],
])('a premium renews the row that another device has made, also when the driver %s meanwhile', async (_, stays) => {
  jest.useFakeTimers();
  await resetPhone();
  network.answer('POST /api/v1/auth/login', { body: { token: 'token-1' } });
  network.answer('GET /api/v1/me', meAnswer());
  const row = cost({ ulid: 'OLD', category: 'insurance', amount: 100 });
  const slow = lateAnswer();
  // Three answers in turn: an empty list at the start, one that is held back until slow.give, and
  // the row for a later request.
  network.answer(`GET ${COSTS}`, { body: { data: [] } }, slow.answer, { body: { data: [row] } });
  network.answer(`POST ${COSTS}`, { body: { data: cost({ ulid: 'DOUBLE', category: 'insurance' }) } });
  network.answer(`PUT ${COSTS}/OLD`, { body: { data: row } });
  const app = openApp();
  await app.reaches('signed-out');
  await app.run(({ signIn }) => signIn('dana@tarvelo.example', 'pass'));
  await app.reaches('ready');
  const wrapper = ({ children }: { children: ReactNode }) => (
    <QueryClientProvider client={app.queryClient}>{children}</QueryClientProvider>
  );
  const { result, unmount } = renderHook(() => ({ costs: useCosts(), write: usePremiumWriter().save }), { wrapper });
  await waitFor(() => expect(result.current.costs.data).toEqual([]));
  // Lets the first list age for 31 seconds before the save, which is then expected to request it
  // again.
  await act(() => jest.advanceTimersByTimeAsync(31_000));

  const saving = result.current.write(premium('Insurance', 200));
  // The account may change only once the second list request is on its way; otherwise the test
  // would miss the overlap it is about.
  await waitFor(() => expect(network.sentTo(`GET ${COSTS}`)).toHaveLength(2));
  if (!stays) network.answer('GET /api/v1/me', meAnswer({ memberships: [] }));
  await app.run(() => app.queryClient.refetchQueries({ queryKey: ['me'] }));
  slow.give({ body: { data: [row] } });
  // With faked timers the clock has to be moved on by hand before the save is awaited.
  await act(async () => {
    await jest.advanceTimersByTimeAsync(1000);
    await saving;
  });
  // Reads are left out, and so is the sign-in, whose path is another. A POST here would mean a
  // double.
  expect(
    network.requests
      .filter(({ method, path }) => method !== 'GET' && path.startsWith(COSTS))
      .map(({ method, path }) => `${method} ${path}`),
  ).toEqual([`PUT ${COSTS}/OLD`]);
  unmount();
  app.close();
  // Gives the real clock back, as fake timers would otherwise stay on for a test that is added
  // after this one.
  jest.useRealTimers();
});
