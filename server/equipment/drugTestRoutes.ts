/*
 * Shows a driver the tests ordered by the company that the request concerns, and lets them
 * acknowledge one. The sample orders are made once for each person and company and then kept, so
 * an acknowledgement is still there at the next request.
 */
import type { FastifyInstance } from 'fastify';
import { dayAt } from '@/demo/dates';
import { hasRecords } from '../account/people';
import type { RouteContext } from '../account/state';
import { found, type OfOne } from '../http/rows';
import { drivesFor, keptForEachCompany } from './employment';

const PATH = '/api/v1/driver/drug-tests';

const site = {
  name: 'Lakeside Occupational Health',
  address: '4410 W Example Ave, Chicago, IL 60632',
  phone: '+1 (312) 555-0190',
};

/**
 * Just a pending order starts out unacknowledged, so of the samples DG4 is the one left for the
 * driver.
 */
const order = (ulid: string, type: string, substance: string, status: string, daysAgo: number) => ({
  ulid,
  type,
  substance,
  status,
  ordered_at: dayAt(-daysAgo, 16),
  immediate: false,
  acknowledged_at: status === 'pending' ? null : dayAt(-daysAgo, 17),
  site,
});

/**
 * Someone without records, or who does not drive for the company, gets an empty list and not a
 * refusal.
 */
const testsOf = keptForEachCompany((person, membership) =>
  hasRecords(person) && drivesFor(membership)
    ? [
        order('DG4', 'random', 'drug', 'pending', 1),
        order('DG3', 'random', 'alcohol', 'completed', 96),
        order('DG2', 'random', 'drug', 'cancelled', 203),
        order('DG1', 'pre_employment', 'drug', 'completed', 340),
      ]
    : [],
);

/** The tests that a company has ordered for its driver. */
export function drugTestRoutes(app: FastifyInstance, { state }: RouteContext) {
  app.get(PATH, async (request) => ({
    data: testsOf(state, request),
    instructions: 'Tell the front desk that it is a DOT test, and call dispatch when you are done.',
    site_hours: 'Mon–Fri 7 AM – 7 PM, Sat 8 AM – 2 PM',
  }));

  app.post<OfOne>(`${PATH}/:ulid/acknowledge`, async (request) => {
    const test = found(testsOf(state, request), request.params.ulid);
    // Sending it again keeps the first moment. `test` is the kept object itself, so setting the
    // field is all the saving there is.
    test.acknowledged_at ??= new Date().toISOString();
    return { data: test };
  });
}
