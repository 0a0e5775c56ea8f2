/*
 * Checks the cards at the top of Home at two levels. The first tests call the model functions
 * directly, to see how legs merge into one card and which load is in view after the list has
 * changed. The others open Home on a fake network, where a lone load gives a plain card and
 * several give a carousel, and follow a press, a swipe and repeated reads of the list.
 */
import { act, fireEvent, screen, within } from '@testing-library/react-native';
import { router } from 'expo-router';
import { Dimensions, ScrollView } from 'react-native';
import { fakeNetwork } from '@/core/api/network.testing';
import { hydrateLoad } from '@/features/loads/hydrateLoad';
import type { Load } from '@/features/loads/records';
import { LOADS, leg, load, openHome, rows, settle } from '../home.testing';
import { heroModels, loadInView } from './heroModel';

const network = fakeNetwork();

const hydrated = (...loads: Load[]) => loads.map(hydrateLoad);
const way = (from: string, to: string) => ({ origin: { city: from }, destination: { city: to } });

test('a trip’s card has its place, its ends and its status from different legs', () => {
  const first = leg(1, { ...way('Reno', 'Elko'), status: 'delivered' }, { price_cents: 900, total_miles: 30 });
  const second = leg(2, { ...way('Elko', 'Ogden'), status: 'at_stop', rate_cents: 1 });
  const third = leg(3, { ...way('Ogden', 'Boise'), status: 'assigned' });
  // A trip of a single leg is shown as a plain load, so its key is B and not trip-T2.
  const alone = load('B', { trip: { ulid: 'T2', number: '9', legs_count: 1, stops: [], loads: [] } });
  // The legs are passed out of order and with other loads between them. The trip still takes the
  // place of the leg met first, and its legs are put in order.
  const models = heroModels(hydrated(third, load('A'), second, alone, first));
  expect(models.map(({ key }) => key)).toEqual(['trip-T1', 'A', 'B']);
  // Leg 1 is delivered, so status and load come from leg 2, but a press still opens leg 1. The
  // ends span legs 1 to 3, and the pay is the 900 of the trip, not the 1 of leg 2.
  expect(models[0]).toMatchObject({
    ulid: 'leg1',
    number: '204',
    status: 'at_stop',
    load: { ulid: 'leg2' },
    payCents: 900,
    miles: 30,
    ...way('Reno', 'Boise'),
  });
});

// Each row gives the load paged to, the new list and the load expected in view. In the row with
// the next leg, leg 1 has left the list, and its card is found by the trip's key; without that,
// the first card's A would win.
test.each<[string, Load | null, Load[], string | undefined]>([
  ['nothing was paged to', null, [leg(2), load('A'), leg(1)], 'leg1'],
  ['it has moved', load('B'), [load('C'), load('A'), load('B')], 'B'],
  ['it is gone', load('B'), [load('A'), load('C')], 'A'],
  ['its trip goes on with the next leg', leg(1), [load('A'), leg(2)], 'leg2'],
  ['all are gone', load('B'), [], undefined],
])('the load in view when %s', (_, paged, loads, expected) => {
  expect(loadInView(hydrated(...loads), paged && hydrateLoad(paged))?.ulid).toBe(expected);
});

test('a lone card shows what is known of its load, and opens it', async () => {
  const origin = { location_name: ' FTW1 ', city: 'Dallas', state: 'TX' };
  const destination = { location_name: 'Wasatch Grocers', city: 'Ogden', state: 'UT' };
  // Pay of 0 is known and shows as $0.00, while the rate is missing and shows as a dash.
  network.answer(LOADS, rows(load('A', { status: 'on_hold', origin, destination, total_miles: 1240, pay_cents: 0 })));
  const app = await openHome(network);
  const card = screen.getByTestId('current-trip');
  expect(card).toHaveTextContent('Current tripOn holdL-AFTW1—Ogden, UT—1,240 miDistance—RPM$0.00Estimated pay');
  expect(screen.queryByTestId('current-trip-dots')).toBeNull();
  // A press on the text inside counts as a press on the card.
  fireEvent.press(within(card).getByTestId('hero-route'));
  expect(app.getPathname()).toBe('/loads/A');
});

test('the card that was paged to stays in view with its shortcuts, until its load is gone', async () => {
  // The distance between two pages, as the carousel works it out: the window less both margins,
  // plus the gap.
  const pitch = Dimensions.get('window').width - 20;
  const [a, b, c] = [load('A'), load('B', { load_number: null }), load('C')];
  // One answer for each read of the list: at the start, after the first return and after the
  // second.
  network.answer(LOADS, rows(a, b), rows(c, a, b), rows(c, a));
  const app = await openHome(network);
  const scrollTo = jest.mocked(ScrollView.prototype.scrollTo);
  /** Coming back from the uploader has the list read again. */
  async function uploadAndReturn() {
    fireEvent.press(screen.getByTestId('quick-upload'));
    const params = app.getSearchParams();
    act(() => router.back());
    await settle();
    return params;
  }

  // The carousel scrolls to its page on its own when it mounts, and those calls mustn't count
  // below.
  scrollTo.mockClear();
  // 0.6 of a page rounds to 1, so B is in view before the swipe has ended.
  fireEvent.scroll(screen.getByTestId('hero-carousel'), { nativeEvent: { contentOffset: { x: 0.6 * pitch } } });
  // Scrolling from code here would fight the driver's finger.
  expect(scrollTo).not.toHaveBeenCalled();
  // The parameters are those from before the return. The list read afterwards has C in front, so B
  // moves from page 1 to page 2 and the strip must follow.
  expect(await uploadAndReturn()).toEqual({ loadUlid: 'B', loadNumber: '' });
  expect(scrollTo).toHaveBeenLastCalledWith({ x: 2 * pitch, animated: false });
  expect(await uploadAndReturn()).toMatchObject({ loadUlid: 'B' });
  // B has left the list, so the first card takes over, and the next upload goes to C.
  expect(scrollTo).toHaveBeenLastCalledWith({ x: 0, animated: false });
  expect(await uploadAndReturn()).toEqual({ loadUlid: 'C', loadNumber: 'L-C' });
});
