import { type Body, type Json, membersOf } from './answer';
import { rouletteChattingFixture, rouletteIdleFixture } from './fixtures/roulette';
import { demoTrailerFixture, demoTruckFixture } from './fixtures/units';

const atStart = () => ({
  userType: 'owner_operator',
  trucks: [demoTruckFixture] as readonly Json[],
  trailers: [demoTrailerFixture] as readonly Json[],
});

// What changes between requests. It lives as long as the process and is never stored.
export const demoState = atStart();
export let demoRouletteState: Json = rouletteIdleFixture;
/** Trucks and trailers created so far; one count for both. */
let demoUnitCounter = 0;

/** Back to the state of a fresh start. */
export function resetDemoState(): void {
  Object.assign(demoState, atStart());
  demoRouletteState = rouletteIdleFixture;
  demoUnitCounter = 0;
}

export function keepUserType(body: unknown): void {
  const userType = membersOf(body).user_type;
  if (userType === 'driver' || userType === 'owner_operator') demoState.userType = userType;
}

/** A new unit has every member that the sample one has: null where the request says nothing. */
function newUnit(sample: Body, idPrefix: string, body: unknown) {
  demoUnitCounter += 1;
  return {
    ...Object.fromEntries(Object.keys(sample).map((member) => [member, null])),
    status: 'active',
    has_photo: false,
    is_archived: false,
    ...membersOf(body),
    ulid: `${idPrefix}${demoUnitCounter}`,
  };
}

export function addTruck(body: unknown) {
  const truck = newUnit(demoTruckFixture, 'DNT', body);
  demoState.trucks = [...demoState.trucks, truck];
  return truck;
}

export function addTrailer(body: unknown) {
  const trailer = newUnit(demoTrailerFixture, 'DNR', body);
  demoState.trailers = [...demoState.trailers, trailer];
  return trailer;
}

/** A partner is found at once; each join starts from a fresh copy. */
export function joinRoulette() {
  demoRouletteState = { ...rouletteChattingFixture };
  return demoRouletteState;
}

export function leaveRoulette() {
  demoRouletteState = rouletteIdleFixture;
  return demoRouletteState;
}
