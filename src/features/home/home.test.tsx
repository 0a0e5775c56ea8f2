/*
 * Starts the whole app on Home against a fake network and checks which cards stand there, in which
 * order, and what late, refused, odd or offline answers do to them. A test sets its answers before
 * `openHome`, because a read without an answer fails at once. A later answer to the same path
 * replaces the earlier one, so a test can fill all the cards and then change a single read. Time
 * is moved by hand, through `settle` or the timers of jest. The cards are known by their test ids,
 * read from top to bottom.
 */
import { act, fireEvent, screen, waitFor, within } from '@testing-library/react-native';
import { router } from 'expo-router';
import { setActiveCompanyId } from '@/core/api/credentials';
import { fakeNetwork, lateAnswer, type NetworkAnswer } from '@/core/api/network.testing';
import { fakeForeground } from '@/core/shell/foreground.testing';
import { academyCatalogFixture } from '@/demo/fixtures/academyCatalog';
import { currentWeekFixture, insightsFixture } from '@/demo/fixtures/books';
import { recentReviewsFixture } from '@/demo/fixtures/community';
import { earningsFixture } from '@/demo/fixtures/earnings';
import { keepLoad } from '@/features/loads/offline/keptLoads';
import { offlineQueue } from '@/outbox/offlineQueue';
import { LOADS, load, openHome, type Person, rows, settle, shown } from './home.testing';

const network = fakeNetwork();
const goTo = fakeForeground();

/**
 * Anchored at both ends, so ids that only begin alike, such as `current-trip-2`, and other parts
 * of Home, such as `home-loads-failure`, are not counted as cards.
 */
const CARDS =
  /^(current-trip|live-earnings|home-(hero-skeleton|quick-actions|announcement|drug-test|add-truck|pretrip|schedule|ratecon|no-load|year-money|finance|expiry-alerts|community|academy|stop-reviews))$/;
/**
 * The ids keep their order on the screen, so comparing with a list checks the order of the cards
 * as well as their presence.
 */
const cards = () => shown(CARDS).map((id) => id.replace('home-', ''));

/** Every card has something to say, for whoever asks. */
function fillEveryCard() {
  const created_at = new Date().toISOString();
  // The list of loads is left out, since each test decides that itself. The empty
  // `personal/trucks` together with `truck: null` is what lets the card for adding a truck appear,
  // and an expiry in 2020 has passed whatever the day of the run.
  const answers = {
    'driver/announcements': rows({
      ulid: 'A1',
      category: 'road',
      title: 'Ice',
      body: 'Park.',
      urgent: true,
      created_at,
    }),
    'driver/drug-tests': rows({ ulid: 'D1', status: 'pending' }),
    'driver/equipment': { body: { truck: null } },
    'driver/dvirs': rows(),
    'driver/earnings': { body: earningsFixture },
    'personal/trucks': rows(),
    'personal/insights': { body: insightsFixture },
    'personal/insights/current-week': { body: currentWeekFixture },
    'personal/wallet': rows({ ulid: 'W1', type: 'cdl', expires_at: '2020-01-01' }),
    'training/catalog': { body: { data: academyCatalogFixture } },
    'community/reviews/recent': rows(...recentReviewsFixture),
  };
  for (const [path, answer] of Object.entries(answers)) network.answer(`GET /api/v1/${path}`, answer);
}

// The third column lists the cards in the order of the screen. With a load in hand `live-earnings`
// stands below the schedule; without one it moves to the top and `ratecon` appears. While the
// loads are on their way neither of the two is drawn, because it isn't known yet which case holds.
test.each<[Person, 'a load' | 'no load' | 'loads on their way', string]>([
  [
    'company driver',
    'a load',
    'current-trip quick-actions announcement drug-test pretrip schedule live-earnings year-money',
  ],
  ['company driver', 'no load', 'live-earnings announcement drug-test pretrip schedule ratecon no-load year-money'],
  ['company driver', 'loads on their way', 'hero-skeleton announcement drug-test pretrip schedule year-money'],
  [
    'leased-on owner',
    'no load',
    'live-earnings announcement drug-test add-truck pretrip schedule ratecon no-load year-money expiry-alerts',
  ],
  [
    'owner on their own',
    'a load',
    'current-trip quick-actions add-truck pretrip schedule live-earnings finance expiry-alerts',
  ],
  ['driver on their own', 'no load', 'live-earnings pretrip schedule ratecon finance'],
])('the cards: %s with %s', async (person, work, expected) => {
  fillEveryCard();
  // The case without a load still has a row, a delivered one, so it also proves that finished
  // loads don't count as work.
  const loads = { 'a load': rows(load('1')), 'no load': rows(load('1', { status: 'delivered' })) };
  network.answer(LOADS, work === 'loads on their way' ? 'silent' : loads[work]);
  await openHome(network, person);
  // These three close the page for everybody, so the table leaves them out.
  expect(cards()).toEqual([...expected.split(' '), 'community', 'academy', 'stop-reviews']);
  expect(screen.queryByText(/break-even$/) !== null).toBe(person === 'owner on their own');
});

test('the week that ends a moment after it was read is followed by the next one', async () => {
  // Two minutes before the Sunday on which the next week begins. Both dates are built from local
  // parts, so the time zone of the machine doesn't matter.
  jest.useFakeTimers({ now: new Date(2026, 2, 7, 23, 58) });
  const sunday = new Date(2026, 2, 8).getTime();
  fillEveryCard();
  network.answer(LOADS, rows(load('1')));
  // A function is asked at each read, so the answer changes with the clock: 1 day before midnight,
  // 7 days after it.
  network.answer('GET /api/v1/personal/insights/current-week', () => ({
    body: { days_left: Date.now() < sunday ? 1 : 7 },
  }));
  await openHome(network);
  // Ninety seconds, and the short waits around them, end at about 23:59:32, so the visit to
  // another screen still finds the old week. The next 120 seconds cross midnight without a press,
  // so `7 days left` has to come from a read that the app starts by itself.
  await act(() => jest.advanceTimersByTimeAsync(90_000));
  fireEvent.press(screen.getByText('Community'));
  act(() => router.back());
  await settle();
  screen.getByText('1 day left');
  await act(() => jest.advanceTimersByTimeAsync(120_000));
  screen.getByText('7 days left');
});

test('each card leads to its own screen', async () => {
  fillEveryCard();
  network.answer(LOADS, rows(load('1')));
  // An empty week holds no goal, and the list below presses the link for setting one.
  network.answer('GET /api/v1/personal/insights/current-week', { body: {} });
  const app = await openHome(network);
  const [review] = recentReviewsFixture;
  // Each label must be on Home exactly once, because `getByText` throws on none and on several.
  // The last pair takes its name and its path from the same review, so it proves that the row
  // opens its own facility.
  const ways: [label: string | RegExp, path: string][] = [
    ['Rate con check', '/ratecon'],
    ['Add expense', '/expenses/new'],
    ['Set a weekly goal', '/weekly-goal'],
    [/^Money in/, '/activity'],
    ['Community', '/community'],
    ['Stop reviews', '/facilities'],
    [`${review?.facility_name}`, `/facilities/${review?.facility_ulid}`],
  ];
  // Home has to be back and settled before the next label is looked up.
  for (const [label, path] of ways) {
    fireEvent.press(screen.getByText(label));
    expect(app.getPathname()).toBe(path);
    act(() => router.back());
    await settle();
  }
});

test('cards without an answer draw nothing, and neither does a year without a settlement', async () => {
  // Only the count is set to 0 and the other totals stay, so it is the count that keeps
  // `year-money` away while `live-earnings` is still drawn.
  const totals = { ...earningsFixture.totals, count: 0 };
  network.answer('GET /api/v1/driver/earnings', { body: { ...earningsFixture, totals } });
  network.answer(LOADS, rows());
  await openHome(network, 'leased-on owner');
  expect(cards()).toEqual(['live-earnings', 'schedule', 'ratecon', 'no-load', 'community']);
  // The community card is the exception: without any reviews it stands with this general line.
  expect(screen.getByText('Posts, topics and stop reviews from drivers like you.')).toBeTruthy();
});

// The columns are the case, the path that is read, a record for it, the field that gets the odd
// value, and the test id that must vanish.
test.each<[string, read: string, record: object, field: string, card: string]>([
  ['a load beside another', 'driver/loads', load('2'), 'load_number', 'current-trip-2'],
  ['the truck’s service', 'driver/equipment', { title: 'Oil' }, 'title', 'home-company-truck-service'],
  [
    'an announcement',
    'driver/announcements',
    { ulid: 'A1', category: 'road', body: 'Ice' },
    'title',
    'home-announcement',
  ],
  ['a stop’s review', 'community/reviews/recent', { ...recentReviewsFixture[0] }, 'text', 'home-stop-reviews'],
])(
  '%s with an odd value falls alone, says so, and comes back when it is read anew',
  async (_, read, record, field, card) => {
    jest.spyOn(console, 'error').mockImplementation(() => {});
    fillEveryCard();
    network.answer(LOADS, rows(load('1')));
    network.answer('GET /api/v1/driver/equipment', {
      body: { truck: { ulid: 'CT', unit_number: '2478', service: [] } },
    });
    // Answers the path with the record, its one field set to `value`. The field is spread last so
    // that nothing overrides it. A service sits inside the truck's answer, and an odd load comes
    // after load 1, so there is a healthy neighbour that must survive.
    const answerWith = (value: unknown) => {
      const odd = { urgent: true, created_at: new Date().toISOString(), ...record, [field]: value };
      network.answer(
        `GET /api/v1/${read}`,
        read === 'driver/equipment'
          ? { body: { truck: { ulid: 'CT', unit_number: '2478', service: [odd] } } }
          : rows(...(read === 'driver/loads' ? [load('1')] : []), odd),
      );
    };
    // Wider than `CARDS`: it takes any `home-` id and the second trip, so the loss of a neighbour
    // or of an inner part shows too.
    const all = () => shown(/^(current-trip(-2)?|home-[a-z-]+)$/);
    answerWith('Well');
    await openHome(network);
    // What should stand is taken from a run with a good value, not written out, and the app is
    // then started anew with the odd one.
    const expected = all();
    expect(expected).toContain(card);
    screen.unmount();

    // An object can't be drawn as a text. Only ids that begin with the card's own may go: for
    // `home-company-truck-service` the card `home-company-truck` around it has to stay.
    // `getByText` also demands that the message appears just once.
    answerWith({ no: 'text' });
    await openHome(network);
    expect(all()).toEqual(expected.filter((id) => !id.startsWith(card)));
    screen.getByText('Something went wrong');

    // The good answer is set before the app goes to the background, and five minutes later the
    // return to it brings the new read. No button is pressed.
    answerWith('Well');
    await goTo('background');
    await act(() => jest.advanceTimersByTimeAsync(300_000));
    await goTo('active');
    await settle();
    expect(all()).toEqual(expected);
    expect(screen.queryByText('Something went wrong')).toBeNull();
  },
);

test('loads that can’t be read are not taken for none', async () => {
  fillEveryCard();
  // A refused list leaves open whether there is work, so Home offers `Retry` instead of the card
  // for no load. That card may come only once an empty list has really arrived.
  network.answer(LOADS, { status: 403 });
  await openHome(network);
  expect(screen.queryByTestId('home-no-load')).toBeNull();
  network.answer(LOADS, rows());
  fireEvent.press(screen.getByText('Retry'));
  await screen.findByTestId('home-no-load');
  expect(screen.queryByText('Retry')).toBeNull();
});

test('a list that is refused for a moment ends no load for a driver without signal', async () => {
  setActiveCompanyId('company-1');
  // The load is kept on the phone before the app starts. The 404 must not wipe it, or the offline
  // read that follows would have nothing to show.
  keepLoad(load('1'));
  network.answer(LOADS, { status: 404 });
  await openHome(network);
  await settle();
  network.answer(LOADS, 'offline');
  // Other reads have no answer here and may offer a `Retry` of their own, so the press is confined
  // to the failure of the loads.
  fireEvent.press(within(screen.getByTestId('home-loads-failure')).getByText('Retry'));
  await screen.findByTestId('current-trip');
});

// The flag says whether the failure is shown: a lost signal is told to an owner on their own, a
// 403 is not. The rate con card stands in both cases.
test.each<[NetworkAnswer, boolean]>([
  ['offline', true],
  [{ status: 403 }, false],
])('an owner on their own whose loads answer %j is told so: %s', async (answer, isTold) => {
  network.answer(LOADS, answer);
  await openHome(network, 'owner on their own');
  await act(() => jest.advanceTimersByTimeAsync(8000));
  expect(screen.getByTestId('home-ratecon')).toBeTruthy();
  expect(screen.queryByTestId('home-loads-failure') !== null).toBe(isTold);
});

test.each([
  ['arrives', rows(load('2')), ['current-trip', 'current-trip-2']],
  ['fails', { status: 429 }, ['current-trip']],
])('the first page’s load doesn’t wait for the second page, and stays when that %s', async (_, answer, expected) => {
  // Holds back the second page until `give`, so the check before it proves that load 1 is drawn
  // from the first page alone. Answers to one path are used in order, the first page and then this
  // one.
  const second = lateAnswer();
  network.answer(LOADS, { body: { data: [load('1')], next_cursor: 'more' } }, second.answer);
  await openHome(network);
  expect(screen.getByTestId('current-trip')).toHaveTextContent(/L-1/);
  second.give(answer);
  await settle();
  expect(shown(/^current-trip(-\d)?$/)).toEqual(expected);
});

test('a first page of finished loads doesn’t say that there is no work', async () => {
  // The cursor says that more loads follow, and the second page stays silent. A delivered load on
  // the first page therefore proves nothing yet, and the skeleton stays in place of `no-load`.
  network.answer(LOADS, { body: { data: [load('1', { status: 'delivered' })], next_cursor: 'more' } }, 'silent');
  await openHome(network);
  expect(cards()).toEqual(['hero-skeleton', 'schedule', 'community']);
});

test('without signal the opened loads stand on Home, as they are by now', async () => {
  network.answer(LOADS, 'offline');
  await openHome(network);
  await screen.findByTestId('home-hero-skeleton');
  // The load is kept after Home is drawn, so the page has to follow what the phone knows without a
  // new answer.
  act(() => keepLoad(load('1')));
  await screen.findByTestId('current-trip');
  act(() => offlineQueue.setOnline(false));
  // The step waits in the outbox, since the queue is offline, yet Home already counts the load as
  // delivered and drops it. Emptying the outbox takes the step away and the load returns.
  act(() => void offlineQueue.enqueueStatus({ loadUlid: '1', action: 'delivered', stopSequence: 2 }));
  await waitFor(() => expect(screen.queryByTestId('current-trip')).toBeNull());
  act(() => offlineQueue.removeAll());
  await screen.findByTestId('current-trip');
});
