/*
 * Checks that the marketplace's place stays the same in the query cache, on the phone and on the
 * server, and that the search hero shows and changes it. A hook test queues answers for the GET or
 * the PUT, mounts the hook in a cache of its own, and compares the place shown, the stored record
 * and the bodies that were sent. Storage outlives a mounted hook, so a second mount with a new
 * cache stands for a restart of the app. Position, permission and place names come from a mock
 * whose answers a test can replace for one call.
 */
import { onlineManager } from '@tanstack/react-query';
import {
  act,
  fireEvent,
  render,
  renderHook,
  screen,
  waitFor,
  waitForElementToBeRemoved,
} from '@testing-library/react-native';
import * as Location from 'expo-location';
import { clearAuthStorage, setToken } from '@/core/api/credentials';
import { fakeNetwork, lateAnswer, type NetworkAnswer } from '@/core/api/network.testing';
import { clearAccountData } from '@/core/session/accountData';
import { DialogHost } from '@/kit';
import { kv } from '@/platform/storage/kv';
import { MarketSearchHero } from '../feed/MarketSearchHero';
import { marketKeys } from '../keys';
import { inCache, M } from '../market.testing';
import { locationLabel, type MarketLocation, NATIONWIDE, withLocation } from './location';
import { useMarketLocation } from './useMarketLocation';

// Permission is there by default, but asking for it is refused, so a test needs to override only
// the first check to get a refusal. With no city, locate falls back to the subregion and makes the
// label "Lake, Indiana".
jest.mock('expo-location', () => ({
  Accuracy: {},
  getForegroundPermissionsAsync: jest.fn(async () => ({ granted: true })),
  requestForegroundPermissionsAsync: jest.fn(async () => ({ granted: false })),
  getCurrentPositionAsync: jest.fn(async () => ({ coords: { latitude: 41.5, longitude: -87 }, timestamp: 1 })),
  reverseGeocodeAsync: jest.fn(async () => [{ city: null, subregion: 'Lake', region: 'Indiana' }]),
}));

const network = fakeNetwork();
const [READ, WRITE] = [`GET ${M}/location`, `PUT ${M}/location`];
/**
 * 75 is not one of MARKET_RADII, so "75 mi" on the screen can only come from this saved place.
 */
const NEAR: MarketLocation = { mode: 'near', lat: 1, lng: 2, label: 'Gary', radius: 75 };
const TEXAS: MarketLocation = { mode: 'state', state: 'TX', label: 'Texas' };
const has = (data: unknown) => ({ body: { data } });
/**
 * Reads the raw record, past readLocation, which would turn a missing one into the whole country.
 * Here it is null.
 */
const onPhone = () => JSON.parse(kv.get('tarvelo.market_location') ?? 'null');
/**
 * The bodies in the order of sending, with those that got no answer among them.
 */
const told = () => network.sentTo(WRITE).map(({ json }) => json);

// A place or an unsent mark left behind would decide what the next test's hook shows and sends.
afterEach(() => clearAccountData());

// The columns are the name, the server's answer, the record on the phone, the place that both the
// hook and the phone must end with, and what is sent. A state record without its state reads as
// nationwide, so the fourth row ends like the third: the phone's place wins and is sent.
test.each<[string, NetworkAnswer, unknown, MarketLocation, MarketLocation[]]>([
  ['without signal the phone’s place holds', 'offline', TEXAS, TEXAS, []],
  ['the server’s place replaces the phone’s', has(NEAR), TEXAS, NEAR, []],
  ['a place that only the phone has is sent', has(NATIONWIDE), NEAR, NEAR, [NEAR]],
  ['a broken record on the server is no place', has({ mode: 'state' }), TEXAS, TEXAS, [TEXAS]],
  ['nor is a broken one on the phone', has(NATIONWIDE), { mode: 'near', lat: 1 }, NATIONWIDE, []],
])('%s', async (_, server, phone, place, sent) => {
  network.answer(READ, server);
  // The unsent mark is not set, so a place is sent here only because the server has the whole
  // country and the phone has something narrower.
  kv.set('tarvelo.market_location', JSON.stringify(phone));
  const { client, wrapper } = inCache();
  const { result } = renderHook(useMarketLocation, { wrapper });
  // The phone's place shows as a placeholder before the server has answered, so the value alone
  // could match too early. No fetch may be left running either.
  await waitFor(() => expect([client.isFetching(), result.current[0], told()]).toEqual([0, place, sent]));
  expect(onPhone()).toEqual(place);
});

test('a choice that the server missed outlasts a slow first read and a pull, but not the account', async () => {
  const first = lateAnswer();
  network.answer(READ, first.answer);
  network.answer(WRITE, 'offline');
  const { client, wrapper } = inCache();
  const { result } = renderHook(useMarketLocation, { wrapper });
  act(() => result.current[1](TEXAS));
  // The read began before the choice. When it ends, reconcile finds TEXAS in the cache and returns
  // that instead of NEAR.
  await act(async () => first.give(has(NEAR)));
  await act(() => client.refetchQueries());
  await waitFor(() => expect([result.current[0], onPhone()]).toEqual([TEXAS, TEXAS]));

  // Signing out leaves the place where it is; only a change to another account removes it.
  await clearAccountData('sign-out');
  expect(onPhone()).toEqual(TEXAS);
  await clearAccountData('other-account');
  expect(onPhone()).toBeNull();
});

test('a place chosen without signal outlives the app, and is sent over the server’s older one', async () => {
  network.answer(READ, has(NEAR));
  network.answer(WRITE, 'offline', { status: 204 });
  // Each start has a new cache, so only what is in storage passes from one to the next.
  const start = () => renderHook(useMarketLocation, inCache());
  const first = start();
  await waitFor(() => expect(first.result.current[0]).toEqual(NEAR));
  act(() => first.result.current[1](TEXAS));
  await waitFor(() => expect(told()).toEqual([TEXAS]));
  first.unmount();

  const second = start();
  // Before the server has answered, too.
  expect(second.result.current[0]).toEqual(TEXAS);
  await waitFor(() => expect(told()).toEqual([TEXAS, TEXAS]));
  // Lets tellServer finish after the accepted PUT and remove the unsent mark. With the mark still
  // there, the third start would send TEXAS again instead of taking NEAR.
  await act(async () => {});
  expect([second.result.current[0], onPhone()]).toEqual([TEXAS, TEXAS]);
  second.unmount();

  // Chosen on another phone since.
  const third = start();
  await waitFor(() => expect(third.result.current[0]).toEqual(NEAR));
  expect(told()).toHaveLength(2);
});

test('a place that the server has missed is sent when the connection is back', async () => {
  network.answer(READ, has(NEAR));
  network.answer(WRITE, 'offline', { status: 204 });
  const { result } = renderHook(useMarketLocation, inCache());
  await waitFor(() => expect(result.current[0]).toEqual(NEAR));
  act(() => result.current[1](TEXAS));
  await waitFor(() => expect(told()).toEqual([TEXAS]));
  // An unsent place counts as stale, so the first return of the connection reads again and sends
  // it. By the second the mark is gone, and nothing more may be sent.
  for (const isOnline of [false, true, false, true]) await act(async () => onlineManager.setOnline(isOnline));
  await waitFor(() => expect(told()).toEqual([TEXAS, TEXAS]));
  expect(result.current[0]).toEqual(TEXAS);
});

test('of places chosen quickly one after the other, the server has the last', async () => {
  const slow = lateAnswer();
  network.answer(READ, has(NATIONWIDE), has(NEAR));
  // The first PUT is held open, the second fails and the third is taken.
  network.answer(WRITE, slow.answer, 'offline', { status: 204 });
  const { result, unmount } = renderHook(useMarketLocation, inCache());
  act(() => result.current[1](NEAR));
  await waitFor(() => expect(told()).toEqual([NEAR]));
  // Both wait behind the open PUT for NEAR. Once that ends only TEXAS goes out, and NATIONWIDE is
  // never sent.
  for (const place of [NATIONWIDE, TEXAS]) await act(async () => result.current[1](place));
  expect(told()).toEqual([NEAR]);
  await act(async () => slow.give({ status: 204 }));
  await waitFor(() => expect(told()).toEqual([NEAR, TEXAS]));
  unmount();

  // That the first was taken says nothing about the last.
  renderHook(useMarketLocation, inCache());
  await waitFor(() => expect(told()).toEqual([NEAR, TEXAS, TEXAS]));
});

test('a place that arrives after somebody else has signed in is not kept for them', async () => {
  await setToken('of the first user');
  const first = lateAnswer();
  network.answer(READ, first.answer);
  const { wrapper } = inCache();
  renderHook(useMarketLocation, { wrapper });
  // The request has to leave under the first user's token before the token changes, or the late
  // answer would prove nothing.
  await waitFor(() => expect(network.sentTo(READ)).toHaveLength(1));
  await setToken('of the next user');
  await act(async () => first.give(has(NEAR)));
  await clearAuthStorage();
  expect(onPhone()).toBeNull();
});

test('the recommendations follow a place that the server has taken', async () => {
  network.answer(WRITE, { status: 204 });
  const { client, wrapper } = inCache();
  // Invalidating marks only entries that exist, so one is put there first. No mounted query uses
  // it, so no refetch clears the mark again.
  client.setQueryData(marketKeys.recommended, { data: [], basis: 'none' });
  const { result } = renderHook(useMarketLocation, { wrapper });
  act(() => result.current[1](TEXAS));
  await waitFor(() => expect(client.getQueryState(marketKeys.recommended)?.isInvalidated).toBe(true));
});

// One of country, state or city in the filter is enough to drop the whole saved place, its radius
// too: NEAR adds no lat, lng or radius to a search for Gary.
test('the saved place holds unless the filter names another', () => {
  expect(withLocation({ make: 'Volvo' }, TEXAS)).toEqual({ make: 'Volvo', country: 'US', state: 'TX' });
  for (const own of [{ city: 'Gary' }, { state: 'ON' }, { country: 'MX' }])
    expect(withLocation(own, NEAR)).toEqual(own);
});

// The columns after the name are the choice pressed, the pill while the position is still open,
// and the pill once it has arrived.
test.each([
  ['a radius goes with the new position', '250 mi', 'Gary · 250 mi', 'Lake, Indiana · 250 mi'],
  ['another place holds', 'Nationwide', 'Nationwide', 'Nationwide'],
])('chosen while the position is being read, %s', async (_, choice, meanwhile, pill) => {
  network.answer(READ, has(NEAR));
  let arrive = () => {};
  const position = new Promise((resolve) => {
    arrive = () => resolve({ coords: { latitude: 41.5, longitude: -87 }, timestamp: 1 });
  });
  // Holds for one call only, and stays open until arrive is called.
  jest.mocked(Location.getCurrentPositionAsync).mockReturnValueOnce(position as never);
  render(<MarketSearchHero onSearch={() => {}} onOpenFilters={() => {}} />, inCache());
  fireEvent.press(await screen.findByText('Gary · 75 mi'));
  await act(async () => fireEvent.press(screen.getByText('Current location')));
  fireEvent.press(screen.getByText(choice));
  await waitFor(() => expect(screen.getByTestId('market-location')).toHaveTextContent(meanwhile));
  await act(async () => arrive());
  await waitFor(() => expect(screen.getByTestId('market-location')).toHaveTextContent(pill));
  expect(locationLabel(onPhone(), 'Nationwide')).toBe(pill);
});

test('the sheet finds the user, keeps a chosen radius, and changes nothing when it may not', async () => {
  const hero = <MarketSearchHero onSearch={() => {}} onOpenFilters={() => {}} filterCount={10} />;
  render(
    <>
      {hero}
      <DialogHost />
    </>,
    inCache(),
  );
  screen.getByText('9+');
  const open = () => fireEvent.press(screen.getByTestId('market-location'));
  const findUser = () => act(async () => fireEvent.press(screen.getByText('Current location')));
  open();
  fireEvent.press(screen.getByText('500 mi'));
  // For this one check only; the request that follows is refused by the mock's default.
  jest.mocked(Location.getForegroundPermissionsAsync).mockResolvedValueOnce({ granted: false } as never);
  await findUser();
  await screen.findByText('Allow location access to search near you.');
  fireEvent.press(screen.getByText('OK'));
  screen.getByTestId('location-is-nationwide');
  expect(told()).toEqual([]);

  await findUser();
  // 100 is what radiusOf gives for a place that isn't near. The 500 pressed before the refusal has
  // left no trace.
  await screen.findByText('Lake, Indiana · 100 mi');
  open();
  fireEvent.press(screen.getByText('250 mi'));
  await screen.findByText('Lake, Indiana · 250 mi');
  // Only the name is lost. The position still counts, under the general label and with the radius
  // of 250 miles kept.
  jest.mocked(Location.reverseGeocodeAsync).mockRejectedValueOnce(new Error('No signal'));
  await findUser();
  await screen.findByText('Current location · 250 mi');

  open();
  fireEvent.press(screen.getByTestId('location-state'));
  fireEvent.press(screen.getByTestId('location-state-opt-TX'));
  await waitForElementToBeRemoved(() => screen.queryByTestId('location-sheet'), { timeout: 10_000 });
  // Earlier places were sent as well, so only the last one is compared.
  expect(told().at(-1)).toEqual({ mode: 'state', state: 'TX', label: 'TX' });
});
