import { useMemo } from 'react';
import type { QueueItem } from '@/outbox/items';
import { useWaiting, useWaitingForEach } from '@/outbox/waiting';
import { loadsKeys } from '../keys';
import type { Load } from '../records';
import { changeStop, takeStep } from './changes';
import { useKeptLoads } from './keptLoads';

const STOP_WORK = ['status', 'stop_checklist'] as const;

type StopWork = QueueItem<(typeof STOP_WORK)[number]>;
type LoadsKey = typeof loadsKeys.all | ReturnType<typeof loadsKeys.detail>;

/** The steps and checklists that the answer under a key doesn't hold yet. */
export const useStopWork = (queryKey: LoadsKey): readonly StopWork[] => useWaiting(queryKey, ...STOP_WORK);

/** What the server said about a load, together with what the driver has entered since. Other loads stay as they are. */
export const withWaiting = (load: Load, work: readonly StopWork[]): Load =>
  work.filter(({ loadUlid }) => shows(load, loadUlid)).reduce(add, load);

/** The phone's copies of the loads that were opened last, as they stand by now. */
export function useOpenedLoads(): Load[] {
  const kept = useKeptLoads();
  const keys = kept.map(({ ulid }) => loadsKeys.detail(ulid));
  const work = useWaitingForEach(keys, ...STOP_WORK);
  return useMemo(() => kept.map((load, index) => withWaiting(load, work[index] ?? [])), [kept, work]);
}

const shows = ({ ulid, trip }: Load, loadUlid: string) =>
  ulid === loadUlid ||
  trip?.loads.some((leg) => leg.ulid === loadUlid) ||
  trip?.stops.some(({ refs }) => refs.some(({ load_ulid }) => load_ulid === loadUlid));

function add(load: Load, item: StopWork): Load {
  if (item.kind === 'stop_checklist') return changeStop(load, item, (stop) => ({ ...stop, ...item.payload }));
  const { loadUlid, action, stopSequence } = item;
  if (stopSequence === undefined) return load;
  return takeStep(load, { loadUlid, action, stopSequence }, new Date(item.createdAt).toISOString());
}
