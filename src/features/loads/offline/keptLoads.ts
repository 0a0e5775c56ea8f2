import { getActiveCompanyIdSync } from '@/core/api/credentials';
import { kv } from '@/platform/kv';
import type { Load } from '../records';

const KEY = 'tarvelo.opened_loads';
/** A driver works on one or two at a time. */
const MOST = 10;

type Kept = { company: string | null; loads: Load[] };

/**
 * The loads that were opened last, as their screens showed them: a phone that is started again without signal still
 * has them.
 */
export function keptLoads(): Load[] {
  try {
    const { company, loads }: Kept = JSON.parse(kv.get(KEY) ?? '');
    return company === getActiveCompanyIdSync() ? loads : [];
  } catch {
    return [];
  }
}

const without = (ulid: string) => keptLoads().filter((load) => load.ulid !== ulid);

function keep(loads: Load[]): void {
  const kept: Kept = { company: getActiveCompanyIdSync(), loads: loads.slice(0, MOST) };
  try {
    kv.set(KEY, JSON.stringify(kept));
  } catch {
    // On a full phone the screens still work with what is in memory.
  }
}

export const keepLoad = (load: Load): void => keep([load, ...without(load.ulid)]);
export const forgetLoad = (ulid: string): void => keep(without(ulid));
export const forgetLoads = (): void => kv.remove(KEY);
