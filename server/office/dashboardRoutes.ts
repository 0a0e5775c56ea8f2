import type { FastifyInstance } from 'fastify';
import { textOrNull } from '@/core/api/json';
import { demoWeekStart } from '@/demo/dates';
import type { FleetTrip, OfficeDashboard } from '@/features/office/records';
import type { RouteContext, State } from '../account/state';
import { companyExpensesOf } from '../books/companyExpenses';
import { centsOf } from '../http/rows';
import { isClosed, loadsOf } from '../loads/loads';
import type { Load } from '../loads/records';
import { waitingIn } from './approvalRoutes';
import { colleaguesTrips, sampleRenewals, sampleTrucks } from './sampleFleet';
import { sampleAccount } from './samples';
import { DECIDERS, hasRole, OFFICE, signedInAs } from './staff';

function fleetTrip({ ulid, load_number, trip, stops }: Load): FleetTrip {
  const next = stops.find(({ departed_at }) => !departed_at);
  return {
    ulid,
    load_number,
    trip_number: trip && 'number' in trip ? `Trip ${trip.number}, leg ${trip.leg}` : null,
    status: stops.some(({ arrived_at }) => arrived_at) ? 'in_transit' : 'dispatched',
    driver: sampleAccount('driver').name,
    stops_done: stops.filter(({ departed_at }) => departed_at).length,
    stops_total: stops.length,
    next_stop: next
      ? {
          ...{ name: next.location_name, city: next.city, state: textOrNull(next.state), type: next.type },
          ...{ arrived_at: next.arrived_at, scheduled_at: textOrNull(next.scheduled_at) },
        }
      : null,
  };
}

/** The queue, the expenses and the sample driver's loads are as they stand; the other figures are samples. */
function dashboard(state: State, company: string, can_see_money: boolean): OfficeDashboard {
  const open = loadsOf(state).filter((load) => !isClosed(load));
  const trips = [...colleaguesTrips(), ...open.map(fleetTrip)];
  const trucks = sampleTrucks();
  const { expenses, advances } = waitingIn(state, company);
  const spent = companyExpensesOf(state, company).filter(
    ({ status, expense_date }) => status === 'approved' && expense_date >= demoWeekStart(),
  );
  const money = (cents: number) => (can_see_money ? cents : null);
  return {
    can_see_money,
    kpis: {
      ...{ loads: 14, miles: 7842.6, in_transit: trips.filter(({ status }) => status === 'in_transit').length },
      ...{ revenue_cents: money(2_164_000), prev_revenue_cents: money(1_987_500), rpm_cents: money(276) },
      ...{ driver_pay_cents: money(603_900), expenses_cents: money(centsOf(spent)) },
    },
    attention: {
      approvals: expenses.length + advances.length,
      idle_trucks: trucks.filter(({ status }) => status === 'idle').length,
      exceptions: 1,
      items: [
        { key: 'documents_expired', count: 1, tone: 'red' },
        { key: 'documents_expiring', count: 1, tone: 'amber' },
        { key: 'filings_due_soon', count: 1, tone: 'amber' },
      ],
    },
    trucks,
    renewals: sampleRenewals(),
    trips,
  };
}

export function dashboardRoutes(app: FastifyInstance, { state }: RouteContext) {
  app.get('/api/v1/office/dashboard', async (request) => {
    const { person, company } = signedInAs(OFFICE, state, request);
    return dashboard(state, company, hasRole(person, company, DECIDERS));
  });
}
