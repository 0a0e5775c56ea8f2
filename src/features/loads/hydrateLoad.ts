import type { Load } from './records';

/** A load as the cards show it. */
export type HydratedLoad = ReturnType<typeof hydrateLoad>;

export const hydrateLoad = (load: Load) => ({
  ulid: load.ulid,
  loadNumber: load.load_number ?? null,
  status: load.status ?? null,
  /** A pay of zero is a pay, too. */
  rateCents: load.pay_cents ?? load.rate_cents ?? null,
  totalMiles: load.total_miles ?? null,
  deadheadMiles: load.deadhead_miles ?? null,
  rpmCents: load.rpm_cents ?? null,
  origin: load.origin ?? null,
  destination: load.destination ?? null,
  trip: load.trip ?? null,
  statement: load.statement ?? null,
  weekStart: load.week_start ?? null,
  weekNumber: load.week_number ?? null,
  deliveredOn: load.delivered_on ?? null,
});
