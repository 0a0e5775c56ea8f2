import { act, screen } from '@testing-library/react-native';
import type { FakeNetwork } from '@/core/api/network.testing';
import { clearLocalUserData } from '@/core/session/localUserData';
import { driver, startSignedIn } from '@/core/shell/app.testing';
import type { Load, Trip } from '@/features/loads/records';
import { kv } from '@/platform/storage/kv';

export const LOADS = 'GET /api/v1/driver/loads';

export const load = (ulid: string, more: Partial<Load> = {}): Load => ({
  ulid,
  load_number: `L-${ulid}`,
  status: 'in_transit',
  stops: [],
  documents: [],
  ...more,
});

/** A leg of the trip `T1`. */
export const leg = (number: number, more: Partial<Load> = {}, figures: Partial<Trip> = {}): Load =>
  load(`leg${number}`, {
    trip: { ulid: 'T1', number: '204', leg: number, legs_count: 3, stops: [], loads: [], ...figures },
    ...more,
  });

export const rows = (...data: object[]) => ({ body: { data } });

const PEOPLE = {
  'company driver': {},
  'leased-on owner': { user_type: 'owner_operator' },
  'owner on their own': { user_type: 'owner_operator', memberships: [] as never[] },
  'driver on their own': { memberships: [] as never[] },
};

export type Person = keyof typeof PEOPLE;

/** Lets the answers that are on their way arrive, and the reads that follow from them. */
export const settle = () => act(() => jest.advanceTimersByTimeAsync(500));

/** Starts the whole app on Home. What the test has set no answer for fails at once. */
export async function openHome(network: FakeNetwork, person: Person = 'company driver') {
  kv.set('tarvelo.onboarding_seen', '1');
  const app = await startSignedIn(network, { me: { data: { ...driver.data, ...PEOPLE[person] } } });
  await screen.findByTestId('home-schedule');
  await settle();
  await settle();
  return app;
}

/** The test ids that match, from top to bottom. */
export const shown = (ids: RegExp): string[] => screen.queryAllByTestId(ids).map(({ props }) => props.testID);

afterEach(() => act(clearLocalUserData));
