import { apiPath, query } from '@/core/api/address';
import { apiFetch } from '@/core/api/client';
import { apiErrorFromResponse } from '@/core/api/errors';
import { distinct, fetchBare } from '@/core/api/records';
import { offlineQueue } from '@/outbox/offlineQueue';
import { withTimeLimit } from '@/platform/timeLimit';
import type { Load, LoadStop, LoadsPage, LoadsPeriodMetrics, Trip } from './records';

const MOST_PAGES = 15;
/** How long a load waits for the other legs of its trip. */
const OTHERS_MS = 3000;

export async function fetchLoads(signal?: AbortSignal, cursor?: string | null): Promise<LoadsPage> {
  const page = await fetchRecord<LoadsPage>(`/api/v1/driver/loads${query({ cursor })}`, signal);
  return { ...page, data: (page.data ?? []).map(receiveLoad), next_cursor: page.next_cursor || null };
}

/** The whole list as one page; what lies beyond the last page that is read stays behind its cursor. */
export async function fetchAllLoads(signal?: AbortSignal, onFirstOfMany?: (loads: Load[]) => void): Promise<LoadsPage> {
  const first = await fetchLoads(signal);
  if (first.next_cursor && !signal?.aborted) onFirstOfMany?.(first.data);
  const data = [...first.data];
  let cursor = first.next_cursor;
  for (let read = 1; cursor && read < MOST_PAGES; read += 1) {
    const page = await fetchLoads(signal, cursor);
    data.push(...page.data);
    // The same cursor again would bring the same page again, up to `MOST_PAGES` times.
    cursor = page.next_cursor === cursor ? null : page.next_cursor;
  }
  return { ...first, data: distinct(data, (load: Load | null) => load?.ulid), next_cursor: cursor };
}

export async function fetchLoad(ulid: string, signal?: AbortSignal): Promise<Load> {
  const load = await fetchLeg(ulid, signal);
  // The office may have entered a refused step of another leg: reading that leg takes the step out of the outbox.
  const others = (load.trip?.loads ?? []).filter((leg) => leg.ulid !== ulid && offlineQueue.hasRefusedSteps(leg.ulid));
  // The driver's next step would send the refused one again, so the load waits for the other legs, but not for long.
  await withTimeLimit(Promise.allSettled(others.map((leg) => fetchLeg(leg.ulid, signal))), OTHERS_MS);
  return load;
}

/** An answer that is no load must not take the place of the one that the phone knows. */
const fetchLeg = async (ulid: string, signal: AbortSignal | undefined): Promise<Load> =>
  receiveLoad(await fetchBare<Load>(apiPath`/api/v1/driver/loads/${ulid}`, (load) => load.ulid, { signal }));

/** The offset counts weeks back from the current one, which is the latest. */
export const fetchLoadsMetrics = (period: string, offset: number, signal?: AbortSignal) =>
  fetchRecord<LoadsPeriodMetrics>(
    `/api/v1/driver/loads/metrics${query({ period, offset: Math.min(0, offset) })}`,
    signal,
  );

/** These answers come without a wrapping. One that holds no record is a failure. */
async function fetchRecord<Data>(path: string, signal: AbortSignal | undefined): Promise<Data> {
  const answer = await apiFetch<Data | undefined>(path, { signal });
  if (!answer) throw apiErrorFromResponse(500);
  return answer;
}

/** The list of loads has some numbers as texts, and the server may leave out an empty array. */
function receiveLoad(load: Load): Load {
  const stops = (load.stops ?? []).map(readStop);
  // Nothing of the outbox is laid over this record: if a refused step has its time here, the office entered it.
  // The list of loads has a load's first and last stop alone, as `origin` and `destination`.
  offlineQueue.dropEntered(load.ulid, [...stops, load.origin, load.destination]);
  return {
    ...load,
    ...readMiles(load),
    weight_lbs: readNumber(load.weight_lbs),
    stops,
    documents: load.documents ?? [],
    trip: load.trip ? readTrip(load.trip) : null,
  };
}

const readTrip = (trip: Trip): Trip => ({
  ...trip,
  ...readMiles(trip),
  stops: (trip.stops ?? []).map((stop) => ({ ...readStop(stop), refs: stop.refs ?? [] })),
  loads: trip.loads ?? [],
});

const readStop = <Stop extends LoadStop>(stop: Stop): Stop => {
  const { detention } = stop;
  return detention?.running ? { ...stop, detention: { ...detention, read_at: new Date().toISOString() } } : stop;
};

const readMiles = ({ total_miles, deadhead_miles }: Load | Trip) => ({
  total_miles: readNumber(total_miles),
  deadhead_miles: readNumber(deadhead_miles),
});

function readNumber(value: unknown): number | null {
  const number = typeof value === 'string' && value.trim() ? Number(value) : value;
  return typeof number === 'number' && Number.isFinite(number) ? number : null;
}
