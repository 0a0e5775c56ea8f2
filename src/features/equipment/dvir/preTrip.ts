import { dayHere, parseDate } from '@/kit';
import type { Dvir } from './records';

/** Whether no pre-trip report falls on the phone's present day. */
export function needsPreTripToday(dvirs: readonly Pick<Dvir, 'inspection_type' | 'created_at'>[], today: string) {
  return !dvirs.some(({ inspection_type, created_at }) => {
    const created = parseDate(created_at);
    return inspection_type === 'pre_trip' && created !== null && dayHere(created) === today;
  });
}
