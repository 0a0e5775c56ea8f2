import { dateText, demoWeekStart } from '@/demo/dates';
import { HISTORY_PERIODS, periodRange } from '@/features/loads/history/periods';
import { addDays, isoWeekNumber } from '@/features/loads/history/weeks';
import type { State } from '../account/state';
import { oneOf, optional, readFields, whole } from '../http/fields';
import { sumOf } from '../http/rows';
import { isClosed, loadsOf } from './loads';

/** The totals of what was delivered in a period. */
export function loadMetrics(state: State, query: unknown) {
  const { period = 'week', offset = 0 } = readFields(query, {
    period: optional(oneOf(...HISTORY_PERIODS)),
    offset: optional(whole({ min: Number.MIN_SAFE_INTEGER })),
  });
  const { start, end } = periodRange(period, new Date(), Math.min(0, offset));
  const [from, to] = [dateText(start), dateText(addDays(end, -1))];
  const delivered = loadsOf(state).filter(
    (load) =>
      isClosed(load) &&
      load.status !== 'cancelled' &&
      (period === 'week'
        ? load.week_start === from
        : load.delivered_on && load.delivered_on >= from && load.delivered_on <= to),
  );
  const gross_cents = sumOf(delivered, ({ rate_cents }) => rate_cents);
  const miles = sumOf(delivered, ({ total_miles = 0 }) => Number(total_miles));
  return {
    ...{ period, from, to, gross_cents, miles },
    week_number: period === 'week' ? isoWeekNumber(addDays(start, 1)) : null,
    trips: new Set(delivered.map(({ ulid, trip }) => trip?.ulid ?? ulid)).size,
    rpm_cents: miles > 0 ? Math.round(gross_cents / miles) : null,
    current_week_start: demoWeekStart(),
  };
}
