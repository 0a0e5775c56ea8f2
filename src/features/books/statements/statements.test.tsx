/*
 * Runs the statement form and the e-mail inbox as whole screens against a fake network, from the
 * first press to the request or outbox entry that results. The tests follow the two ways of
 * saving: a statement that the server has read must be posted directly with its lines, and one
 * without a reading must end up in the outbox. Several of them hold an answer back with
 * lateAnswer, to act while a reading or a save is still under way.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { fakeNetwork, lateAnswer } from '@/core/api/network.testing';
import { uploadsFolder } from '@/core/session/localUserData';
import { entries } from '@/outbox/entries.testing';
import { offlineQueue } from '@/outbox/offlineQueue';
import { listFolder } from '@/platform/files/files';
import { openAs, press, pressLabel, queued, snap, type, typedIn, wait } from '../books.testing';

jest.mock('expo-image-picker');

/**
 * Where several answers are given for one request, they are used in turn, one for each time it is
 * sent.
 */
const network = fakeNetwork();
const SAVE = 'POST /api/v1/personal/statements';
const READ = `${SAVE}/extract`;
const INBOX = '/api/v1/personal/inbox';

/**
 * These agree with the net pay of the draft: 1000 + 200 - 300 = 900. The load's broker_ref is not
 * in the StatementLine type and shows whether unknown fields are sent back.
 */
const lines = [
  { kind: 'deduction', label: 'Advance', amount_cents: 300 },
  { kind: 'load', label: 'Reno', amount_cents: 1000, broker_ref: { id: 7 } },
  { kind: 'addition', label: 'Wait', amount_cents: 200 },
];
/**
 * There is no period_end, so the form has to take statement_date instead, and no deductions_cents,
 * which the form fills in as zero.
 */
const draft = {
  recognized: true,
  carrier_name: 'Heron',
  period_start: '2026-06-01',
  statement_date: '2026-06-07',
  net_cents: 900,
  lines,
};
/**
 * What the draft comes to once it has passed through the form. Gross is absent because nothing was
 * read or typed for it.
 */
const totals = {
  employer_name: 'Heron',
  period_start: '2026-06-01',
  period_end: '2026-06-07',
  net_cents: 900,
  deductions_cents: 0,
};
const READING = { body: { draft, upload: { batch: 4 } } };

/** Another statement of the same week. */
const earlier = { ...totals, net_cents: 100 };
const LIST = 'GET /api/v1/personal/statements';

// Its net pay of 100 differs from 900, so by default a save meets a statement of the same week
// without asking about a duplicate.
beforeEach(() => network.answer(LIST, { body: { data: [earlier] } }));

/**
 * Leads to the same totals as the draft: the spaces around the name are trimmed, "9" becomes 900
 * cents, and the typed "0" is sent as 0, where an empty field would be left out.
 */
function typeTotals() {
  const typed = {
    Employer: ' Heron ',
    'Period start': '2026-06-01',
    'Period end': '2026-06-07',
    'Net pay': '9',
    'Deductions (optional)': '0',
  };
  for (const [label, text] of Object.entries(typed)) type(label, text);
}

/**
 * Returns while the reading may still be under way. The answer for READ must be set before the
 * call, and the test has to wait for what the reading brings.
 */
async function readPage() {
  await openAs(network, 'owner', '/personal/statement-new', 'Save statement');
  await snap('statement-add-page');
  press('Read automatically');
}

test('a statement that was read is saved at once with its corrected lines, however slow the server is', async () => {
  const late = lateAnswer();
  network.answer(READ, late.answer);
  network.answer(SAVE, { status: 422, body: { errors: { period_end: ['Paid already.'] } } }, { status: 201 });
  await readPage();
  await wait(100_000);
  late.give(READING);
  await screen.findByText('Loads · 1');
  expect(screen.queryByText(/off by/)).toBeNull();
  // The server has the pages now, so the copies that were prepared for the upload must be gone.
  expect(await listFolder(uploadsFolder)).toEqual([]);

  // An unreadable amount counts as nothing in the sum: 1000 + 200 - 900 leaves 300, which is the
  // $3.00.
  type('Advance', '3.x');
  screen.getByText(/off by \$3\.00/);
  type('Gross (optional)', 'abc');
  press('Save statement');
  expect(screen.getAllByText('Enter a valid amount.')).toHaveLength(3);
  type('Gross (optional)', '');
  type('Advance', '1.01');
  // The page has the first Remove button and the three lines have the others, so index 3 removes
  // "Wait". What is left is 1000 - 101 - 900 = -1, hence one cent.
  fireEvent.press(screen.getAllByLabelText('Remove')[3] as never);
  screen.getByText(/off by \$0\.01/);

  press('Save statement');
  await screen.findByText('Paid already.');
  // The first save was refused with a 422, and the form has to stay usable for a second try.
  press('Save statement');
  await waitFor(() => expect(screen.queryByText('New statement')).toBeNull());
  // The corrected amount replaces the one that was read, and the untouched line goes back whole,
  // broker_ref included.
  expect(network.sentTo(SAVE)[1]?.json).toEqual({
    ...totals,
    upload: { batch: 4 },
    lines: [{ ...lines[0], amount_cents: 101 }, lines[1]],
    create_loads: true,
  });
  // A statement with a reading goes straight to the server, so the outbox stays empty.
  expect(queued()).toEqual([]);
});

test('a statement that may be in the books already is not saved again with a correction', async () => {
  network.answer(READ, READING);
  network.answer(SAVE, 'offline', { status: 201 });
  await readPage();
  await screen.findByText('Loads · 1');
  press('Save statement');
  await screen.findByText('Not confirmed');
  press('OK');

  // The first try did reach the books after all. The name in capitals still has to match, because
  // payOf compares names in lower case.
  network.answer(LIST, { body: { data: [{ ...totals, employer_name: 'HERON' }, earlier] } });
  type('Advance', '1');
  // The server has it under the dates of the first try.
  type('Period end', '2026-06-08');
  // With its new end date the statement no longer matches the saved row by itself. The question
  // comes up because the pay of the earlier, unconfirmed try is compared as well.
  press('Save statement');
  await screen.findByText('Looks like a statement you already saved.');
  press('Cancel');
  await wait(500);
  // Cancel makes the writer resolve with false before it posts anything, so the first try remains
  // the only one.
  expect(network.sentTo(SAVE)).toHaveLength(1);

  // As it was it is the same statement, and the server knows it by its key.
  type('Advance', '3');
  // Both corrections are undone, so the content equals that of the first try. The writer finds it
  // among its tries, skips the question and uses the old key.
  type('Period end', '2026-06-07');
  press('Save statement');
  await waitFor(() => expect(screen.queryByText('New statement')).toBeNull());
  const [lost, again, ...more] = network.sentTo(SAVE);
  // Compares the whole request, headers included, so the repeated try must carry the same
  // idempotency key.
  expect(again).toEqual(lost);
  expect(again?.headers['idempotency-key']).toMatch(/./);
  expect(more).toEqual([]);
});

test.each(['after', 'during'])(
  'a page that is added %s the reading goes with the other through the outbox',
  async (when) => {
    const late = lateAnswer();
    network.answer(READ, late.answer);
    await readPage();
    // Here the page is added before the answer comes. The reading may still fill in the totals,
    // but its lines belong to fewer pages than the form now has.
    if (when === 'during') await snap('statement-add-page');
    late.give(READING);
    await waitFor(() => expect(typedIn('Employer')).toBe('Heron'));
    if (when === 'after') await snap('statement-add-page');
    // Without lines the form no longer counts as read by the server, which is what sends it
    // through the outbox with both pages.
    expect(screen.queryByText('Loads · 1')).toBeNull();
    press('Save statement');
    await waitFor(() =>
      expect(queued()).toMatchObject([{ payload: totals, files: [{}, {}], label: 'Heron · 2026-06-07' }]),
    );
  },
);

// The first case is an answer that succeeds but is not recognised. Its draft still names Heron, so
// the empty employer field shows that nothing is taken from it.
test.each([
  [{ body: { draft: { ...draft, recognized: false } } }, /Could not read this statement/],
  [{ status: 429, body: { code: 'ai_quota_exceeded' } }, /used all automatic scans/],
  [{ status: 503, body: { code: 'ai_unavailable' } }, /not available right now/],
  ['offline' as const, /Reading failed/],
])('a reading that brings nothing says why and fills nothing: %#', async (answer, message) => {
  network.answer(READ, answer);
  await readPage();
  await screen.findByText(message);
  press('OK');
  expect(typedIn('Employer')).toBe('');
});

test('pages and lines stay as they are while they are being saved', async () => {
  const late = lateAnswer();
  network.answer(READ, READING);
  network.answer(SAVE, late.answer);
  await readPage();
  await screen.findByText('Loads · 1');
  press('Save statement');
  await wait(100_000);
  // None of these presses may have an effect while the save is pending, nor may the page that is
  // added next.
  for (const button of screen.getAllByLabelText('Remove')) fireEvent.press(button);
  await snap('statement-add-page');
  // One button for the page and three for the lines, as before the save.
  expect(screen.getAllByLabelText('Remove')).toHaveLength(4);
  expect(screen.getByLabelText('Advance').props.readOnly).toBe(true);
  late.give({ status: 201 });
  await waitFor(() => expect(screen.queryByText('New statement')).toBeNull());
});

test('a reading that fails after the statement was saved by hand says nothing', async () => {
  const late = lateAnswer();
  network.answer(READ, late.answer);
  await readPage();
  typeTotals();
  press('Save statement');
  await waitFor(() => expect(screen.queryByText('New statement')).toBeNull());
  // The failure comes only after the form has closed, when there is nothing left on the screen
  // that it concerns.
  late.give({ status: 500 });
  await wait(100);
  expect(screen.queryByText(/Reading failed/)).toBeNull();
  expect(queued()).toMatchObject([{ payload: totals }]);
});

test('a page that cannot be prepared says so, and no copy of the others stays', async () => {
  network.answer(READ, READING);
  await readPage();
  await screen.findByText('Read again');
  // The added page takes the statement off the direct route, so saving has to prepare both pages
  // for the outbox, and the second one fails.
  await snap('statement-add-page', { isDamaged: true });
  press('Save statement');
  await screen.findByText(/Couldn’t prepare the photo/);
  press('OK');
  // Neither an entry nor the copy of the good page may be left behind.
  expect([queued(), await listFolder(uploadsFolder)]).toEqual([[], []]);
});

// The e-mail has no draft, so the totals are typed in. It is still saved directly, since an inbox
// id alone is enough for that, and the missing lines are sent as an empty list.
test('an e-mail leads to the form, which needs no pages and saves under the e-mail’s id', async () => {
  network.answer(`GET ${INBOX}/7`, { body: { data: { id: 7, status: 'quota_exceeded', from: 'pay@heron.test' } } });
  network.answer(SAVE, { status: 201 });
  await openAs(network, 'owner', '/personal/inbox/7', 'Review statement');
  screen.getByText(/Automatic scans for this month are used up/);
  typeTotals();
  press('Save statement');
  await waitFor(() =>
    expect(network.sentTo(SAVE)[0]?.json).toEqual({ ...totals, inbox: '7', lines: [], create_loads: true }),
  );
});

test('reading an e-mail again leaves the corrections, and saving it refreshes the inbox', async () => {
  const email = (status: string) => ({ id: 7, status, from: 'pay@heron.test' });
  const inbox = (status: string) => ({ body: { address: 'a@in.test', data: [email(status)] } });
  const read = (net_cents: number) => ({ body: { data: { ...email('ready'), draft: { ...draft, net_cents } } } });
  network.answer(`GET ${INBOX}`, inbox('ready'));
  // The second answer differs in its net pay, so the form really receives a new draft and would
  // show 9.01 if it were applied.
  network.answer(`GET ${INBOX}/7`, read(900), read(901));
  network.answer('POST /api/v1/personal/loads', { status: 201, body: {} });
  network.answer(SAVE, { status: 201 });
  await openAs(network, 'owner', '/personal/inbox', 'To review');
  press('To review');
  await screen.findByText('Loads · 1');
  type('Net pay', '12');

  // Whatever leaves the outbox has the own books read again.
  act(() => {
    entries.personal_load(offlineQueue);
    offlineQueue.setOnline(true);
  });
  // The second request has to be seen first; otherwise the typed 12 would prove nothing.
  await waitFor(() => expect(network.sentTo(`GET ${INBOX}/7`)).toHaveLength(2));
  await wait(100);
  expect(typedIn('Net pay')).toBe('12');

  // Set before the save, so that "Saved" can only appear if the inbox is fetched again afterwards.
  // The net pay of 12 no longer agrees with the lines, which doesn't prevent saving.
  network.answer(`GET ${INBOX}`, inbox('confirmed'));
  press('Save statement');
  await screen.findByText('Saved');
});

test('the inbox opens what can be reviewed, dismisses it, and gets a new address after asking', async () => {
  // With an empty subject the row is found by its sender, and a net pay of 0 must show as $0.00
  // rather than as missing.
  const ready = { id: 7, status: 'ready', subject: '', from: 'pay@heron.test', net_cents: 0 };
  const inbox = (address: string, status: string) => ({ body: { address, data: [{ ...ready, status }] } });
  network.answer(
    `GET ${INBOX}`,
    inbox('a@in.test', 'ready'),
    inbox('a@in.test', 'dismissed'),
    inbox('b@in.test', 'dismissed'),
  );
  network.answer(`GET ${INBOX}/7`, { body: { data: { ...ready, draft } } });
  network.answer(`POST ${INBOX}/7/dismiss`, { status: 204 });
  network.answer(`POST ${INBOX}/address`, { status: 204 });
  await openAs(network, 'owner', '/personal/inbox', '$0.00');
  press('pay@heron.test');
  await screen.findByText('Loads · 1');
  press('Dismiss');
  // The text is now on the screen's button and in the question, and the last one is the answer to
  // the question.
  fireEvent.press(screen.getAllByText('Dismiss').at(-1) as never);
  await screen.findByText('Dismissed');
  expect(screen.getByTestId('inbox-email')).toBeDisabled();

  pressLabel('New address');
  // The first press only asks; the request may go out after the second.
  expect(network.sentTo(`POST ${INBOX}/address`)).toEqual([]);
  press('New address');
  await screen.findByText('b@in.test');
});
