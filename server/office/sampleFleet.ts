import type { FleetTruck, OfficeAttention, OfficeDashboard } from '@/features/office/records';
import { northline } from '../account/people';
import { findPerson, type State } from '../account/state';
import type { CompanyTruck } from '../equipment/fleet';
import { isClosed } from '../loads/loads';
import type { Load } from '../loads/records';

const YARD = { lat: 41.525, lng: -88.0817 };

/** What the trackers say of trucks that have had no load, by their numbers. */
const TRACKERS: Record<string, Partial<FleetTruck>> = {
  114: { status: 'parked', still_minutes: 640, lat: 35.1495, lng: -90.049 },
  2455: { status: 'parked', still_minutes: 2900, ...YARD },
  2467: { status: 'no_signal', ...YARD },
};

const numberOr = (value: unknown) => (typeof value === 'number' ? value : null);

/** A truck is where its driver last reported a stop, on the load that is under way if there is one. */
export function fleetTruck(state: State, loads: Load[], { ulid, unit_number, driverId }: CompanyTruck): FleetTruck {
  const [last] = loads
    .filter((load) => driverId !== null && load.driverId === driverId)
    .flatMap((load) => load.stops.map((stop) => ({ load, stop, since: stop.departed_at ?? stop.arrived_at ?? '' })))
    .filter(({ since }) => since)
    .sort((a, b) => Number(isClosed(a.load)) - Number(isClosed(b.load)) || b.since.localeCompare(a.since));
  const truck = { ulid, unit_number, driver: findPerson(state, driverId ?? undefined)?.name ?? null };
  const unknown = { load_number: null, still_minutes: null, lat: null, lng: null };
  if (!last) return { ...truck, ...unknown, status: 'no_tracker', ...TRACKERS[unit_number] };
  const { load, stop, since } = last;
  const isUnderWay = !isClosed(load);
  const isMoving = isUnderWay && stop.departed_at !== null;
  return {
    ...truck,
    load_number: isUnderWay ? load.load_number : null,
    status: isMoving ? 'moving' : isUnderWay ? 'idle' : 'parked',
    still_minutes: isMoving ? null : Math.max(0, Math.floor((Date.now() - Date.parse(since)) / 60_000)),
    lat: numberOr(stop.latitude),
    lng: numberOr(stop.longitude),
  };
}

/** Papers and filings that run out. They are always the same: only the real server looks at the actual ones. */
const ENDING: Required<Pick<OfficeDashboard, 'renewals'>> & Pick<OfficeAttention, 'items'> = {
  renewals: [
    { kind: 'truck_document', title: 'annual_inspection', subject: 'Truck 2455', days_left: -3 },
    { kind: 'filing', title: 'fuel_tax_return', subject: null, days_left: 9 },
    { kind: 'driver_document', title: 'medical_card', subject: 'Dana Rivers', days_left: 22 },
  ],
  items: [
    { key: 'documents_expired', count: 1, tone: 'red' },
    { key: 'documents_expiring', count: 1, tone: 'amber' },
    { key: 'filings_due_soon', count: 1, tone: 'amber' },
  ],
};

export const endingAt = (company: string) => (company === northline.ulid ? ENDING : { renewals: [], items: [] });
