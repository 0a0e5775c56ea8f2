import { parseDate, toDateText } from '@/kit';
import type { Dvir } from './records';

/** Whether no pre-trip report falls on the day that it is now, where the phone is. */
export function needsPreTripToday(dvirs: readonly Pick<Dvir, 'inspection_type' | 'created_at'>[], now: Date | number) {
  const today = toDateText(new Date(now));
  return !dvirs.some(({ inspection_type, created_at }) => {
    const created = parseDate(created_at);
    return inspection_type === 'pre_trip' && created !== null && toDateText(created) === today;
  });
}
