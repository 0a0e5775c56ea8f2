/*
 * Gathers one company's loads, trucks, expenses and queue into a single answer for the office.
 * Each part is computed from the current state on every request, so a driver's report shows up on
 * the next call. Whether amounts of money appear depends on the role of the person who asks; the
 * other figures are the same for the whole office.
 */
import type { FastifyInstance } from 'fastify';
import { textOrNull } from '@/core/api/json';
import { demoWeekStart } from '@/demo/dates';
import type { FleetTrip, OfficeDashboard } from '@/features/office/records';
import { findPerson, type RouteContext, type State } from '../account/state';
import { companyExpensesOf } from '../books/companyExpenses';
import { fleetOf } from '../equipment/fleet';
import { centsOf } from '../http/rows';
import { totalsOf } from '../loads/loadMetrics';
import { allLoads, exceptionCompanies, isClosed } from '../loads/loads';
import type { Load } from '../loads/records';
import { dispatchFee } from '../money/statements';
import { waitingIn } from './approvalRoutes';
import { endingAt, fleetTruck } from './sampleFleet';
import { DECIDERS, hasRole, OFFICE, signedInAs } from './staff';

/**
 * One arrival at any stop is enough for 'in_transit'. With two stops, the first departed and the
 * second not yet reached, stops_done is 1 of 2 and next_stop is the second.
 */
function fleetTrip(state: State, { ulid, load_number, trip, stops, driverId }: Load): FleetTrip {
  // Takes the first stop not yet departed, so it relies on the stops being in travel order. A stop
  // where the driver is standing now is still the next one; after the last departure there is
  // none.
  const next = stops.find(({ departed_at }) => !departed_at);
  return {
    ulid,
    load_number,
    trip_number: trip && 'number' in trip ? `Trip ${trip.number}, leg ${trip.leg}` : null,
    status: stops.some(({ arrived_at }) => arrived_at) ? 'in_transit' : 'dispatched',
    driver: findPerson(state, driverId)?.name ?? null,
    stops_done: stops.filter(({ departed_at }) => departed_at).length,
    stops_total: stops.length,
    next_stop: next
      ? {
          name: next.location_name,
          city: next.city,
          state: textOrNull(next.state),
          type: next.type,
          arrived_at: next.arrived_at,
          scheduled_at: textOrNull(next.scheduled_at),
        }
      : null,
  };
}

function dashboard(state: State, company: string, can_see_money: boolean): OfficeDashboard {
  const loads = allLoads(state).filter((load) => load.company === company);
  // Closed loads drop out of the trips, but they stay in loads for the totals and the trucks
  // below.
  const trips = loads.filter((load) => !isClosed(load)).map((load) => fleetTrip(state, load));
  // The second call shifts by one week back and feeds only the previous revenue.
  const [week, lastWeek] = [totalsOf(loads), totalsOf(loads, 'week', -1)];
  // Trucks need the closed loads too: one with nothing under way is placed at the last stop its
  // driver reported.
  const trucks = fleetOf(company).map((truck) => fleetTruck(state, loads, truck));
  const { renewals, items } = endingAt(company);
  // Shares its source with the approvals route, so the count here matches the length of the queue
  // there.
  const { expenses, advances } = waitingIn(state, company);
  // Pending and rejected expenses do not count as spent. One dated on the very start of the week
  // does.
  const spent = companyExpensesOf(state, company).filter(
    ({ status, expense_date }) => status === 'approved' && expense_date >= demoWeekStart(),
  );
  // Every amount must pass through here, or a dispatcher would see it. Null means hidden, but also
  // a value that was null to begin with, so can_see_money tells the two apart.
  const money = (cents: number | null) => (can_see_money ? cents : null);
  return {
    can_see_money,
    kpis: {
      loads: week.trips,
      miles: week.miles,
      in_transit: trips.filter(({ status }) => status === 'in_transit').length,
      revenue_cents: money(week.gross_cents),
      prev_revenue_cents: money(lastWeek.gross_cents),
      rpm_cents: money(week.rpm_cents),
      driver_pay_cents: money(week.gross_cents - dispatchFee(week.gross_cents)),
      expenses_cents: money(centsOf(spent)),
    },
    attention: {
      approvals: expenses.length + advances.length,
      idle_trucks: trucks.filter(({ status }) => status === 'idle').length,
      exceptions: exceptionCompanies(state).filter((reportedTo) => reportedTo === company).length,
      items,
    },
    trucks,
    renewals,
    trips,
  };
}

export function dashboardRoutes(app: FastifyInstance, { state }: RouteContext) {
  app.get('/api/v1/office/dashboard', async (request) => {
    const { person, company } = signedInAs(OFFICE, state, request);
    // The same roles that may decide may see money; a dispatcher passes the check above but gets
    // null amounts.
    return dashboard(state, company, hasRole(person, company, DECIDERS));
  });
}
