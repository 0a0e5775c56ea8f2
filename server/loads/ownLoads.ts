/*
 * Turns the delivered loads of a person's own books into the same shape as the loads of a company,
 * so that lists, details and totals can take either. ownLoads reads the books and filters them,
 * and asLoad converts a record the first time it is met. After that the converted load is found
 * again through its book record, so the books must hand out the same objects for it to last.
 */
import { dateText } from '@/demo/dates';
import { dateOnly, startOfWeek } from '@/features/loads/history/weeks';
import type { Person } from '../account/people';
import { booksOf } from '../books/ownBooks';
import type { OwnLoad } from '../books/records';
import type { Run } from '../http/kept';
import { perMile } from '../http/rows';
import { weekNumber } from './payWeek';
import type { Load, Stop } from './records';

/** Made once for each, so that a paper added to one stays. */
const made = new WeakMap<OwnLoad, Load>();

/** The books know the day, not the hour. */
const stopAt = (place: string | null, sequence: 1 | 2, date: string): Stop => {
  // "Reno, NV" becomes the city Reno and the state NV. A place without a comma leaves the state
  // null, and no place leaves both null.
  const [city = null, state = null] = place?.split(', ') ?? [];
  const type = sequence === 1 ? 'pickup' : 'delivery';
  return { sequence, type, location_name: null, city, state, arrived_at: date, departed_at: date };
};

function asLoad(own: OwnLoad): Load {
  const week_start = dateText(startOfWeek(dateOnly(own.load_date)));
  return {
    ulid: own.ulid,
    company: '',
    driverId: 0,
    load_number: '',
    status: own.status,
    next_action: null,
    rate_cents: own.rate_cents,
    currency: 'USD',
    broker: null,
    broker_or_carrier: own.broker_or_carrier,
    ...(own.total_miles !== null && { total_miles: own.total_miles }),
    deadhead_miles: own.deadhead_miles,
    rpm_cents: perMile(own.rate_cents, Number(own.total_miles)),
    week_start,
    week_number: weekNumber(week_start),
    delivered_on: own.load_date,
    stops: [stopAt(own.origin, 1, own.load_date), stopAt(own.destination, 2, own.load_date)],
    documents: [],
  };
}

/** What somebody who drives for no company has delivered, from their own books. */
export function ownLoads(run: Run, person: Person): Load[] {
  const { loads, statements } = booksOf(run, person);
  // Both ends of the period count, and ISO dates compare correctly as text. A load that names no
  // broker fits any statement of its period, because the statement's own employer name stands in.
  const isSettled = ({ load_date, broker_or_carrier }: OwnLoad) =>
    statements.some(
      ({ period_start, period_end, employer_name }) =>
        period_start <= load_date && load_date <= period_end && (broker_or_carrier ?? employer_name) === employer_name,
    );
  return loads
    .filter(({ status }) => status === 'delivered')
    .map((own) => {
      const load = made.get(own) ?? asLoad(own);
      made.set(own, load);
      // Worked out anew at each call, so a load converted earlier turns to paid once a fitting
      // statement is in the books.
      load.statement = isSettled(own) ? { status: 'paid' } : null;
      return load;
    });
}
