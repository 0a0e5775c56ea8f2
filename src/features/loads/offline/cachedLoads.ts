import type { Query, QueryClient } from '@tanstack/react-query';
import { loadsKeys } from '../keys';
import type { Load, LoadsPage } from '../records';
import { changeKeptLoads } from './keptLoads';

const isLoad = (data: unknown): data is Load => typeof data === 'object' && data !== null && 'stops' in data;

const holdsLoad = ({ state }: Query) => isLoad(state.data);

/** Changes every load whose whole record is known, also on the phone's disk. Lists and totals stay as they are. */
export function changeCachedLoads(client: QueryClient, change: (load: Load) => Load): void {
  client.setQueriesData<Load>({ queryKey: loadsKeys.all, predicate: holdsLoad }, (load) => load && change(load));
  changeKeptLoads(change);
}

/** Changes one row of the cached list. */
export const changeListedLoad = (client: QueryClient, ulid: string, change: (load: Load) => Load): void =>
  void client.setQueryData<LoadsPage>(
    loadsKeys.all,
    (page) => page && { ...page, data: page.data.map((load) => (load.ulid === ulid ? change(load) : load)) },
  );

/** An answer that is on its way was given before what is about to be entered. */
export const stopReadingLoads = (client: QueryClient): void =>
  void client.cancelQueries({ queryKey: loadsKeys.all, predicate: ({ state }) => state.data !== undefined });
