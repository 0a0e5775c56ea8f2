import { useQueryClient } from '@tanstack/react-query';
import { offlineQueue } from '@/outbox/offlineQueue';
import type { StopAction } from '@/outbox/payloads';
import { changeCachedLoads, changeListedLoad, stopReadingLoads } from '../offline/cachedLoads';
import { stampStop, takeStep } from '../offline/changes';
import type { Load } from '../records';

type LoadName = Pick<Load, 'load_number'> & { ulid?: string };

/** Reports a driver's step at a stop: on the screens at once, and to the server as soon as it can be reached. */
export function useStopStatus() {
  const client = useQueryClient();

  /** False when nothing new is on its way: the same step waits already, or the load has no id. */
  const submit = ({ ulid, load_number }: LoadName, action: StopAction, stopSequence: number): boolean => {
    if (!ulid) return false;
    const step = { loadUlid: ulid, action, stopSequence };
    const take = (load: Load) => takeStep(load, step, new Date().toISOString());
    stopReadingLoads(client);
    changeCachedLoads(client, take);
    if (action === 'delivered') changeListedLoad(client, ulid, take);
    return offlineQueue.enqueueStatus({ ...step, loadNumber: load_number ?? null }) !== null;
  };

  /** Moves a trip on past a stop where no leg has business, which nobody else would do. */
  const passTripStop = (ulid: string, place: number, action: 'arrived' | 'departed'): void =>
    changeCachedLoads(client, (load) => {
      if (load.ulid !== ulid || !load.trip) return load;
      const at = new Date().toISOString();
      const stops = load.trip.stops.map((stop, index) => (index === place ? stampStop(stop, action, at) : stop));
      return { ...load, trip: { ...load.trip, stops } };
    });

  return { submit, passTripStop };
}
