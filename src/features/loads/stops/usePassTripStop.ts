import { useQueryClient } from '@tanstack/react-query';
import { loadsKeys } from '../keys';
import { stampStop } from '../offline/changes';
import type { Load } from '../records';

/**
 * Moves a trip on past a stop where no leg has business. There is nothing to report of such a stop, so the outbox holds
 * nothing for it, and only the load's cached record can remember.
 */
export function usePassTripStop() {
  const client = useQueryClient();
  return (ulid: string, place: number, action: 'arrived' | 'departed'): void =>
    void client.setQueryData<Load>(loadsKeys.detail(ulid), (load) => {
      if (!load?.trip) return load;
      const at = new Date().toISOString();
      const stops = load.trip.stops.map((stop, index) => (index === place ? stampStop(stop, action, at) : stop));
      return { ...load, trip: { ...load.trip, stops } };
    });
}
