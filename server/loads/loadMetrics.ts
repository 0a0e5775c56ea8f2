import { dateText, demoWeekStart } from '@/demo/dates';
import { HISTORY_PERIODS, type HistoryPeriod, periodRange } from '@/features/loads/history/periods';
import { addDays } from '@/features/loads/history/weeks';
import { oneOf, optional, readFields, whole } from '../http/fields';
import { perMile, sumOf } from '../http/rows';
import { isClosed } from './loads';
import { weekNumber } from './payWeek';
import type { Load } from './records';

/** A load that was called off pays at most for the way there. */
export const payOf = ({ status, pay_cents, rate_cents }: Load) =>
  pay_cents ?? (status === 'cancelled' ? 0 : rate_cents);

export const milesOf = (loads: Load[]) => sumOf(loads, ({ total_miles = 0 }) => Number(total_miles));

/** The totals of what was delivered in a period. */
export function totalsOf(loads: Load[], period: HistoryPeriod = 'week', offset = 0) {
  const { start, end } = periodRange(period, new Date(), Math.min(0, offset));
  const [from, to] = [dateText(start), dateText(addDays(end, -1))];
  const paid = loads.filter(
    (load) =>
      isClosed(load) &&
      payOf(load) > 0 &&
      (period === 'week'
        ? load.week_start === from
        : load.delivered_on && load.delivered_on >= from && load.delivered_on <= to),
  );
  const gross_cents = sumOf(paid, payOf);
  const miles = milesOf(paid);
  // An own load may lack its miles: its pay would make the rate per mile too high. A cancelled load had none to drive,
  // and its pay counts, as it does on the settlement.
  const measured = paid.filter((load) => load.status === 'cancelled' || milesOf([load]) > 0);
  return {
    period,
    from,
    to,
    gross_cents,
    miles,
    week_number: period === 'week' ? weekNumber(from) : null,
    trips: new Set(paid.map(({ ulid, trip }) => trip?.ulid ?? ulid)).size,
    rpm_cents: perMile(sumOf(measured, payOf), miles),
    current_week_start: demoWeekStart(),
  };
}

export function loadMetrics(loads: Load[], query: unknown) {
  const { period, offset } = readFields(query, {
    period: optional(oneOf(...HISTORY_PERIODS)),
    offset: optional(whole({ min: Number.MIN_SAFE_INTEGER })),
  });
  return totalsOf(loads, period, offset);
}
