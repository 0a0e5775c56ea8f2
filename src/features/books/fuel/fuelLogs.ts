import { useQuery } from '@tanstack/react-query';
import { fetchList } from '@/core/api/records';
import type { PickedImage } from '@/media/picked';
import { offlineQueue } from '@/outbox/offlineQueue';
import { placeholders, useWaiting } from '@/outbox/waiting';
import { receiptOf } from '../spending';
import { trimmedOrNull } from '../texts';

export type FuelLog = {
  ulid: string;
  filled_at: string;
  gallons: number;
  amount_cents: number;
  odometer_miles: number | null;
  location: string | null;
  /** Worked out by the server, from this odometer reading and the one before. */
  mpg: number | null;
};

export type FuelStats = {
  avg_mpg: number | null;
  cost_per_mile_cents: number | null;
  total_gallons: number;
  total_amount_cents: number;
};

export type FuelLogInput = {
  filledAt: string;
  gallons: number;
  amountCents: number;
  odometerMiles: number | null;
  location: string;
  personalLoadUlid?: string | null;
  receipt: PickedImage | null;
};

export const fuelKeys = { all: ['fuel'] } as const;

export const fetchFuelLogs = (signal?: AbortSignal) =>
  fetchList<{ data: FuelLog[]; stats?: FuelStats | null }>('/api/v1/personal/fuel-logs', { signal });

const totalsOf = (logs: FuelLog[]): FuelStats => ({
  avg_mpg: null,
  cost_per_mile_cents: null,
  total_gallons: logs.reduce((sum, log) => sum + log.gallons, 0),
  total_amount_cents: logs.reduce((sum, log) => sum + log.amount_cents, 0),
});

/** `rows` begins with what still waits in the outbox. While `read` has no answer, `stats` counts only those. */
export function useFuelLogs() {
  const read = useQuery({ queryKey: fuelKeys.all, queryFn: ({ signal }) => fetchFuelLogs(signal), staleTime: 60_000 });
  const waiting = placeholders(useWaiting(fuelKeys.all, 'fuel_log'), ({ payload }) => ({ ...payload, mpg: null }));
  const rows: FuelLog[] = [...waiting, ...(read.data?.data ?? [])];
  return { read, rows, stats: read.data ? read.data.stats : totalsOf(waiting) };
}

/** The fill-up is in the outbox at once. Resolves when its receipt is ready, and rejects when that can't be used. */
function submit(input: FuelLogInput): Promise<void> {
  const payload = {
    filled_at: input.filledAt,
    gallons: input.gallons,
    amount_cents: input.amountCents,
    odometer_miles: input.odometerMiles ?? null,
    location: trimmedOrNull(input.location),
    personal_load: input.personalLoadUlid ?? null,
  };
  return offlineQueue.ready(offlineQueue.enqueueFuelLog({ payload, ...receiptOf(input.receipt) }));
}

export const useSubmitFuelLog = () => ({ submit });
