import { keep, readKept } from '@/platform/storage/kept';
import type { Load } from '../records';
import { pickActiveLoads } from '../selectLoads';
import { asRows, keptLoads } from './keptLoads';

const KEY = 'tarvelo.last_load_list';

/** The ulids of the loads that the driver worked on, in the list's order, and of the opened ones that weren't among them. */
type LastList = { active: string[]; ended: string[] };

const NONE: LastList = { active: [], ended: [] };

/** A copy is renewed only when its load is opened: that the office has closed it or taken it back shows in the list alone. */
export function noteList(loads: readonly Load[]): void {
  const active = pickActiveLoads(loads).map(({ ulid }) => ulid);
  const opened = asRows(keptLoads()).map(({ ulid }) => ulid);
  keep(KEY, { active, ended: opened.filter((ulid) => !active.includes(ulid)) } satisfies LastList);
}

/** The opened loads in the order of the last list, without those that it knew to be over. Newer ones come last. */
export function asLastListed(opened: readonly Load[]): Load[] {
  const kept = readKept<LastList>(KEY);
  const { active, ended } = Array.isArray(kept?.active) && Array.isArray(kept.ended) ? kept : NONE;
  return [
    ...active.flatMap((listed) => opened.filter(({ ulid }) => ulid === listed)),
    ...opened.filter(({ ulid }) => !active.includes(ulid) && !ended.includes(ulid)),
  ];
}
