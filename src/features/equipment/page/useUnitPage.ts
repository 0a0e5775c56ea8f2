import { ApiError } from '@/core/api/errors';
import { useTrailer, useTrailers, useTruck, useTrucks } from '../queries';
import type { OwnUnit, Unit } from '../records';

const isGone = (error: Error | null) => error instanceof ApiError && error.kind === 'not_found';

/**
 * The unit that the page shows. `type` comes from a link: without one, both kinds are asked. Until the unit's own
 * record has come its row in the list stands in, which the phone has also without signal.
 */
export function useUnitPage(ulid: string, type: string) {
  const asksTruck = ulid !== '' && type !== 'trailer';
  const asksTrailer = ulid !== '' && type !== 'truck';
  const truckRead = useTruck(asksTruck ? ulid : '');
  const trailerRead = useTrailer(asksTrailer ? ulid : '');
  const trucks = useTrucks().data?.data ?? [];
  const trailers = useTrailers().data?.data ?? [];
  const isShown = (unit: Unit) => unit.ulid === ulid;

  const truck = asksTruck && (truckRead.data ?? (!isGone(truckRead.error) && trucks.find(isShown)));
  const trailer = asksTrailer && (trailerRead.data ?? (!isGone(trailerRead.error) && trailers.find(isShown)));
  const own: OwnUnit | null =
    (truck && { type: 'truck', unit: truck }) || (trailer && { type: 'trailer', unit: trailer }) || null;

  const active = (truck ? trucks : trailers).filter(({ is_archived }) => !is_archived);
  const pagerUnits: Unit[] = own ? (active.some(isShown) ? active : [own.unit]) : [];
  const reads = [...(asksTruck ? [truckRead] : []), ...(asksTrailer ? [trailerRead] : [])];
  return {
    own,
    pagerUnits,
    error: (reads.find(({ error }) => error && !isGone(error)) ?? reads[0])?.error,
    isPending: reads.some(({ isPending }) => isPending),
    retry: () => Promise.all(reads.map(({ refetch }) => refetch())),
  };
}
