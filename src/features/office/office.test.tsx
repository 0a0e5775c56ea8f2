/*
 * Runs the office view inside the whole app against a fake network. A test sets the answers, opens
 * an address as an owner, presses by testID, and then checks both what is on the screen and what
 * was sent. Time is moved on by hand with `pass`, which matters wherever a tap, a refresh or a
 * late answer depends on it.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { Image } from 'expo-image';
import { fakeNetwork, lateAnswer } from '@/core/api/network.testing';
import { driver, startSignedIn } from '@/core/shell/app.testing';
import { fakeForeground } from '@/core/shell/foreground.testing';
import { crossInto, startIn } from '@/kit/format/clock.testing';
import { kv } from '@/platform/storage/kv';

const network = fakeNetwork();
const goTo = fakeForeground();

beforeEach(() => kv.set('tarvelo.onboarding_seen', '1'));

/**
 * The same strings set an answer and look up what was sent to it.
 */
const DASHBOARD = 'GET /api/v1/office/dashboard';
const QUEUE = 'GET /api/v1/office/approvals';
const ANNOUNCE = 'POST /api/v1/office/announcements';

/**
 * The driver of the shared fixture with nothing but the role changed; as "owner" in each
 * membership this user gets the office view.
 */
const memberships = driver.data.memberships.map((membership) => ({ ...membership, role: 'owner' }));
const openOffice = (address: string) =>
  startSignedIn(network, { address, me: { data: { ...driver.data, memberships } } });
/**
 * Waits for the element, so a test can press what a read has yet to bring, and fails if it does
 * not appear.
 */
const press = async (testID: string) => fireEvent.press(await screen.findByTestId(testID));
/**
 * Wrapped in `act`, so that state changes set off by the timers are drawn before the next check.
 */
const pass = (seconds: number) => act(() => jest.advanceTimersByTimeAsync(seconds * 1000));

describe('the dashboard', () => {
  // All zero on purpose: an amount of 0 must be shown, unlike one that is null.
  const money = { revenue_cents: 0, prev_revenue_cents: 0, rpm_cents: 0, driver_pay_cents: 0, expenses_cents: 0 };
  // 1234.5 miles check the rounding, and `in_transit` should appear only where the rate is not
  // shown.
  const kpis = { ...money, loads: 3, miles: 1234.5, in_transit: 2 };

  test.each([
    [true, {}, '$0.00Last week $0.00Loads3Miles1,235Rate / mile$0.00Driver pay $0.00 · expenses $0.00'],
    [false, {}, 'Loads3Miles1,235On the road2'],
    [true, { revenue_cents: null, rpm_cents: null, expenses_cents: null }, 'Loads3Miles1,235On the road2'],
  ])('with can_see_money %s and %j', async (can_see_money, missing, figures) => {
    // The nulls of the third case replace single amounts. Without revenue last week's $0.00 goes
    // too, without the rate the loads on the road step in, and without expenses the driver pay is
    // not shown either.
    network.answer(DASHBOARD, { body: { can_see_money, kpis: { ...kpis, ...missing } } });
    await openOffice('/home');
    expect(await screen.findByTestId('office-week')).toHaveTextContent(`This week${figures}`);
  });

  test('it leads to the account, also when it can’t be read', async () => {
    // With no dashboard at all the way to the settings and to signing out must remain.
    network.answer(DASHBOARD, { status: 403 });
    const app = await openOffice('/home');
    await press('office-account');
    expect(app.getPathname()).toBe('/more');
  });

  test('it names as many requests as the list and its tab, whatever its own count says', async () => {
    // The dashboard's own count is 4 while the queue below holds 2, so the number on the chip
    // tells which of the two was used.
    const attention = { approvals: 4, idle_trucks: 0, exceptions: 0, items: [] };
    const request = (ulid: string) => ({ ulid, driver: 'Dana', category: 'fuel', amount_cents: 100 });
    network.answer(DASHBOARD, { body: { can_see_money: true, kpis, attention } });
    network.answer(QUEUE, { body: { advances: [request('A1')], expenses: [request('E1')] } });
    await openOffice('/home');
    expect(await screen.findByTestId('office-chip-approvals')).toHaveTextContent('2 to approve');
    expect(screen.getByTestId('tab-activity')).toHaveTextContent(/2/);
    await press('office-chip-approvals');
    // The pattern ends in `\w+$`, which admits no further hyphen: it finds the cards but not their
    // buttons.
    await waitFor(() => expect(screen.getAllByTestId(/^approval-(advance|expense)-\w+$/)).toHaveLength(2));

    network.answer(QUEUE, { body: { advances: [], expenses: [request('E1')] } });
    // Nothing is pressed here: the list has to pick up the shorter queue by itself while it stays
    // in view. Back on the Home tab the chip must have followed it.
    await pass(125);
    expect(screen.getAllByTestId(/^approval-(advance|expense)-\w+$/)).toHaveLength(1);
    await press('tab-home');
    expect(await screen.findByTestId('office-chip-approvals')).toHaveTextContent('1 to approve');
  });

  test('0 is a position, null is none', async () => {
    const truck = { driver: null, load_number: null, still_minutes: 60 };
    // The first truck is at 0, 0 and can be pressed; the second has a latitude only and can't. 60
    // minutes of standing read "1h 00m", with the minutes padded.
    const trucks = [
      { ...truck, ulid: 'a', unit_number: '1', status: 'idle', lat: 0, lng: 0 },
      { ...truck, ulid: 'b', unit_number: '2', status: 'moving', lat: 4, lng: null },
    ];
    network.answer(DASHBOARD, { body: { can_see_money: true, kpis, trucks } });
    await openOffice('/home');
    expect(await screen.findByTestId('office-truck-1')).toBeEnabled();
    expect(screen.getByTestId('office-truck-1')).toHaveTextContent('1Idle 1h 00m');
    expect(screen.getByTestId('office-truck-2')).toBeDisabled();
  });
});

test.each([
  ['/home', DASHBOARD],
  ['/loads', DASHBOARD],
  ['/activity', QUEUE],
])('a failed read of %s offers another try', async (address, route) => {
  network.answer(route, { status: 422, body: { message: 'Not for you.' } });
  await openOffice(address);
  await screen.findByText('Not for you.');
  expect(screen.getByText('Retry')).toBeOnTheScreen();
  // A failed read must not look like an empty one, which would tell the office that there is
  // nothing to do.
  expect(screen.queryByText(/No loads on the road|Nothing to approve/)).toBeNull();
});

describe('decisions', () => {
  // The category has no text of its own and the driver is null, so the card falls back twice and
  // reads "road salt · —".
  const expense = { ulid: 'E1', category: 'road_salt', amount_cents: 500, driver: null, expense_date: '2026-03-01' };
  const queue = {
    can_decide: true,
    expenses: [expense],
    advances: [{ ulid: 'A1', driver: 'Dana', amount_cents: 100 }],
  };

  test('a failed one brings back its own card with the note, and says so; a read never brings back another', async () => {
    // Both answers are held back until `give`, so that the two decisions are under way at the same
    // time and can end in a chosen order.
    const [approval, refusal] = [lateAnswer(), lateAnswer()];
    network.answer(QUEUE, { body: queue });
    network.answer('POST /api/v1/office/advances/A1/decision', approval.answer);
    network.answer('POST /api/v1/office/expenses/E1/decision', refusal.answer);
    await openOffice('/activity');
    await screen.findByText('road salt · —');
    await press('approval-advance-A1-approve');
    // Declining may follow an approval at once: it only opens the sheet, and the guard against a
    // second tap covers approving alone.
    await press('approval-expense-E1-decline');
    // The spaces around the reason are there to be trimmed when it is sent.
    fireEvent.changeText(screen.getByTestId('approval-decline-note'), ' Private ');
    await press('approval-decline-confirm');
    // Neither decision has been answered yet, but both cards are gone already.
    await screen.findByText('Nothing to approve');

    refusal.give({ status: 422, body: { message: 'The week is closed.' } });
    await screen.findByText(/The week is closed\./);
    // The refusal makes the queue be read a second time, and that answer still lists A1. Its
    // approval is not settled, so its card must stay away all the same.
    await waitFor(() => expect(network.sentTo(QUEUE)).toHaveLength(2));
    await pass(1);
    fireEvent.press(screen.getByText('OK'));
    expect(screen.queryByTestId('approval-advance-A1')).toBeNull();
    await press('approval-expense-E1-decline');
    // The reason is kept by request and was not cleared on sending, so it needn't be typed again
    // after the failure.
    expect(screen.getByTestId('approval-decline-note')).toHaveDisplayValue('Private');
    // Both decisions went out once: the approval with a null note, the refusal with the trimmed
    // one.
    expect(network.requests.filter(({ path }) => path.endsWith('/decision')).map(({ json }) => json)).toEqual([
      { approve: true, note: null },
      { approve: false, note: 'Private' },
    ]);
    // Settles the approval, so that no write is left open when the test ends.
    approval.give({ status: 204 });
    await pass(1);
  });

  // Without an answer nobody knows whether the approval was recorded, so it is called not
  // confirmed; a refusal gives the server's own reason.
  test.each([
    ['was lost', 'offline' as const, /^Not confirmed/],
    ['was no', { status: 422, body: { message: 'The week is closed.' } }, /The week is closed\./],
  ])(
    'an approval whose answer %s names driver and amount, since another request stands in its place',
    async (_, answer, said) => {
      network.answer(QUEUE, { body: queue });
      network.answer('POST /api/v1/office/advances/A1/decision', answer);
      await openOffice('/activity');
      await press('approval-advance-A1-approve');
      expect(await screen.findByText(said)).toBeOnTheScreen();
      // By the time the message appears E1 may have moved up to where A1 was, so the text itself
      // has to say whose request failed: 100 cents by Dana.
      expect(screen.getByText(/“Dana · \$1\.00”/)).toBeOnTheScreen();
      fireEvent.press(screen.getByText('OK'));
    },
  );

  test('while the tab is shown nothing slides under the finger: new requests come last, and one that failed has its place', async () => {
    // The driver is called like the ulid, which is enough to tell the cards apart.
    const advance = (ulid: string, amount_cents = 100) => ({ ulid, driver: ulid, amount_cents });
    // Sets what the next read of the queue finds. `changed` applies to A2 alone and stands for an
    // amount that was corrected meanwhile.
    const holds = (advances: string[], expenses: string[], changed = 100) =>
      network.answer(QUEUE, {
        body: {
          can_decide: true,
          advances: advances.map((ulid) => advance(ulid, ulid === 'A2' ? changed : 100)),
          expenses: expenses.map((ulid) => ({ ...expense, ulid })),
        },
      });
    // The last part of each testID in the order drawn, so one comparison covers both which cards
    // there are and where they are.
    const cards = () =>
      screen.getAllByTestId(/^approval-(advance|expense)-\w+$/).map(({ props }) => props.testID.split('-').at(-1));
    const decision = lateAnswer();
    network.answer('POST /api/v1/office/advances/A1/decision', decision.answer);
    network.answer('POST /api/v1/office/expenses/E1/decision', { status: 204 });
    holds(['A1', 'A2', 'A3'], ['E1', 'E2']);
    await openOffice('/activity');
    await screen.findByTestId('approval-advance-A1');
    expect(cards()).toEqual(['A1', 'A2', 'A3', 'E1', 'E2']);

    // Somebody else decides on A3, A2 is corrected, and two drivers ask for more.
    await press('approval-advance-A1-approve');
    // Long enough for the next approval not to count as the second tap of a pair.
    await pass(1);
    holds(['A0', 'A1', 'A2'], ['E0', 'E2'], 700);
    // This approval succeeds and has the queue read again, which brings in the changed list.
    await press('approval-expense-E1-approve');
    await pass(1);
    // A2 and E2 keep their order from the first read, and A0 and E0 come last although the server
    // puts each at the head of its list. A1 is listed too but is still being decided.
    expect(cards()).toEqual(['A2', 'E2', 'A0', 'E0']);
    // A place belongs to the ulid and not to the contents, so the corrected 700 cents show up
    // where the card already was.
    expect(screen.getByTestId('approval-advance-A2')).toHaveTextContent(/\$7\.00/);
    decision.give({ status: 422, body: { message: 'The week is closed.' } });
    await pass(1);
    fireEvent.press(screen.getByText('OK'));
    // A1 is back at the front: its place was remembered while it was gone.
    expect(cards()).toEqual(['A1', 'A2', 'E2', 'A0', 'E0']);

    // Leaving the tab forgets the places, so on the way back the cards stand in the server's
    // order, advances before expenses.
    await press('tab-home');
    await pass(1);
    await press('tab-activity');
    await pass(1);
    expect(cards()).toEqual(['A0', 'A1', 'A2', 'E0', 'E2']);
  });

  test('a receipt that didn’t load is asked for again with the list, and when it is opened', async () => {
    network.answer(QUEUE, { body: { ...queue, expenses: [{ ...expense, has_receipt: true }] } });
    network.answer('POST /api/v1/office/advances/A1/decision', { status: 204 });
    await openOffice('/activity');
    await screen.findByTestId('approval-receipt-E1');
    // The phone's view loads an address once: a picture is asked for again by a new one.
    const pictures = () => screen.root.findAllByType(Image);
    const [first] = pictures();
    // Plays a failed load, since nothing is really loaded in a test.
    act(() => first?.props.onError());
    await press('approval-advance-A1-approve');
    await pass(1);
    const [second] = pictures();
    // Deciding on A1 had the list read again, and the failed picture was mounted anew with it; the
    // same instance would mean that it was not tried again.
    expect(second).not.toBe(first);

    act(() => second?.props.onError());
    await press('approval-receipt-E1');
    // The last picture is the one in the sheet that has just been opened, and this one loads.
    act(() => pictures().at(-1)?.props.onLoad());
    expect(pictures()).toHaveLength(2);
    // The picture on the card is renewed as well: one that loads in the sheet must not leave a
    // failed one behind on the card.
    expect(pictures()[0]).not.toBe(second);
  });

  test('the reason for declining one request stays with it, and the sheet names whose it is', async () => {
    network.answer(QUEUE, { body: queue });
    await openOffice('/activity');
    const note = () => screen.getByTestId('approval-decline-note');
    await press('approval-expense-E1-decline');
    fireEvent.changeText(note(), 'Private');
    // Closing without a decision must not lose the text.
    fireEvent.press(screen.getByLabelText('Cancel'));
    await pass(1);
    await press('approval-advance-A1-decline');
    expect(screen.getByTestId('approval-declining')).toHaveTextContent('Dana · $1.00');
    // A reason typed for E1 must not turn up under A1, where it would be sent to another driver.
    expect(note()).toHaveDisplayValue('');
    fireEvent.press(screen.getByLabelText('Cancel'));
    await pass(1);
    await press('approval-expense-E1-decline');
    expect(note()).toHaveDisplayValue('Private');
  });

  test('the reason outlives a look at another app beyond a time-zone border, also when it is declined there in vain', async () => {
    // Held back so that the refusal comes after the sheet has closed and the queue is in view
    // again.
    const refusal = lateAnswer();
    startIn('America/Chicago');
    network.answer(QUEUE, { body: queue });
    network.answer('POST /api/v1/office/expenses/E1/decision', refusal.answer);
    await openOffice('/activity');
    await press('approval-expense-E1-decline');
    fireEvent.changeText(screen.getByTestId('approval-decline-note'), 'Private');
    await goTo('background');
    // The time zone changes while the app is in the background, with the sheet open and a reason
    // typed but not sent. Both must still be there on return.
    crossInto('America/Denver');
    await goTo('active');
    expect(screen.getByTestId('approval-decline-note')).toHaveDisplayValue('Private');
    await press('approval-decline-confirm');
    await screen.findByTestId('approval-advance-A1');
    await pass(1);
    refusal.give({ status: 422, body: { message: 'The week is closed.' } });
    fireEvent.press(await screen.findByText('OK'));
    await press('approval-expense-E1-decline');
    // The reason must outlive the failed decision as well as the change of zone.
    expect(screen.getByTestId('approval-decline-note')).toHaveDisplayValue('Private');
  });

  test('the second tap of a pair does not approve the card that moves under the finger', async () => {
    network.answer(QUEUE, { body: queue });
    network.answer('POST /api/v1/office/advances/A1/decision', { status: 204 });
    network.answer('POST /api/v1/office/expenses/E1/decision', { status: 204 });
    const decided = () => network.requests.filter(({ path }) => path.endsWith('/decision'));
    await openOffice('/activity');
    await press('approval-advance-A1-approve');
    // 0.15 seconds is the pace of a double tap. E1 has moved up by then, so the second tap lands
    // on its button without being meant for it.
    await pass(0.15);
    await press('approval-expense-E1-approve');
    await pass(1);
    expect(decided()).toHaveLength(1);
    // The same press counts once a second has passed: the guard delays and does not block.
    await press('approval-expense-E1-approve');
    await pass(1);
    expect(decided()).toHaveLength(2);
  });

  test('nor does a tap that was meant for a card which somebody else has decided just then', async () => {
    // Two answers in turn: the first read has A1, the next one no longer does, as if somebody else
    // had decided on it.
    network.answer(QUEUE, { body: queue }, { body: { ...queue, advances: [] } });
    network.answer('POST /api/v1/office/expenses/E1/decision', { status: 204 });
    const decided = () => network.requests.filter(({ path }) => path.endsWith('/decision'));
    await openOffice('/activity');
    await screen.findByTestId('approval-advance-A1');
    // Goes in steps of a tenth of a second, so that the press below falls within the 500 ms in
    // which `useMoved` turns taps away.
    while (screen.queryByTestId('approval-advance-A1')) await pass(0.1);
    // The first press comes right after the list has moved and sends nothing; the second, a second
    // later, is sent.
    for (const count of [0, 1]) {
      await press('approval-expense-E1-approve');
      await pass(1);
      expect(decided()).toHaveLength(count);
    }
  });

  test('who may not decide sees the queue without buttons', async () => {
    network.answer(QUEUE, { body: { ...queue, can_decide: false } });
    await openOffice('/activity');
    await screen.findByTestId('approvals-readonly');
    expect(screen.getByTestId('approval-advance-A1')).toBeOnTheScreen();
    // The cards are there to read, but no button of either kind is.
    expect(screen.queryByTestId(/-(approve|decline)$/)).toBeNull();
  });
});

test('an announcement is sent only when confirmed, and stays in the form until the server has it', async () => {
  network.answer('GET /api/v1/office/announcements', { body: {} });
  // Three sends in turn: one without an answer, one refused for its title, and one accepted.
  network.answer(ANNOUNCE, 'offline', { status: 422, body: { errors: { title: ['Too loud.'] } } }, { status: 201 });
  await openOffice('/office/announce');
  await press('announce-cat-road');
  fireEvent.changeText(screen.getByTestId('announce-title'), ' Ice ');
  // Spaces alone don't count as a message, so the button stays disabled.
  fireEvent.changeText(screen.getByTestId('announce-body'), '  ');
  expect(screen.getByTestId('announce-send')).toBeDisabled();
  fireEvent.changeText(screen.getByTestId('announce-body'), 'Slow down');
  // Presses send and then a button of the question that follows. The last match is taken because
  // the same words may also stand on the screen below. `screen.root` only satisfies the types:
  // `findAllByText` fails by itself when it finds nothing.
  const answerWith = async (button: string) => {
    await press('announce-send');
    fireEvent.press((await screen.findAllByText(button)).at(-1) ?? screen.root);
    await pass(1);
  };

  await answerWith('Cancel');
  expect(network.sentTo(ANNOUNCE)).toEqual([]);
  await answerWith('Send to all drivers');
  expect(screen.getByText('Not confirmed')).toBeOnTheScreen();
  fireEvent.press(screen.getByText('OK'));
  // Typing the same title again is enough to make this a new announcement, as the keys below show.
  fireEvent.changeText(screen.getByTestId('announce-title'), ' Ice ');
  await answerWith('Send to all drivers');
  const [lost, typedAnew] = network.sentTo(ANNOUNCE).map(({ headers }) => headers['idempotency-key']);
  // Had the key stayed the same, the server could take the second send for a repeat of the one
  // that was lost.
  expect(typedAnew).not.toBe(lost);
  expect(screen.getByText('Too loud.')).toBeOnTheScreen();
  // The list has been read again by now although no send has succeeded: after a lost answer it may
  // hold the announcement all the same.
  expect(network.sentTo('GET /api/v1/office/announcements')).toHaveLength(3);
  await answerWith('Send to all drivers');
  fireEvent.press(screen.getByText('OK'));
  // The title goes out without the spaces around it.
  expect(network.sentTo(ANNOUNCE)[2]?.json).toEqual({
    category: 'road',
    title: 'Ice',
    body: 'Slow down',
    urgent: false,
  });
  // The title is emptied only now that the server has accepted it; the category stays chosen for
  // the next one.
  expect(screen.getByTestId('announce-title')).toHaveDisplayValue('');
  expect(screen.getByTestId('announce-cat-road')).toBeChecked();
});

test('a driver’s phone asks nothing of the office', async () => {
  // Signed in with the fixture's own memberships, without the owner role.
  await startSignedIn(network, { address: '/home' });
  await screen.findByTestId('tab-chats');
  // Leaves time for a request that would start late; otherwise the empty list below would prove
  // little.
  await pass(1);
  expect(network.requests.filter(({ path }) => path.startsWith('/api/v1/office/'))).toEqual([]);
});

test('somebody who drives for no company has no announcements, and doesn’t wait for any', async () => {
  // This address shows the driver's announcements, and an owner in each company has none to read.
  // The empty state must appear although no request is sent, instead of a loading state that would
  // not end.
  await openOffice('/announcements');
  await screen.findByText('No announcements yet.');
  expect(network.sentTo('GET /api/v1/driver/announcements')).toEqual([]);
});
