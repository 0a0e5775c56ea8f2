/** The clock of a truck that waits at a stop. */
export type Detention = {
  clock_start: string;
  free_minutes: number;
  free_until: string;
  ends_at: string | null;
  running: boolean;
  elapsed_minutes: number;
  billable_minutes: number;
  rate_cents_per_hour: number;
  increment_minutes: number;
  amount_cents: number;
};

const MINUTE = 60_000;
const FREE_MINUTES = 120;

export const startClock = (now: Date): Detention => ({
  clock_start: now.toISOString(),
  free_minutes: FREE_MINUTES,
  free_until: new Date(now.getTime() + FREE_MINUTES * MINUTE).toISOString(),
  ends_at: null,
  running: true,
  elapsed_minutes: 0,
  billable_minutes: 0,
  amount_cents: 0,
  rate_cents_per_hour: 5000,
  increment_minutes: 15,
});

/** Only whole increments past the free time are paid. A clock never runs backwards. */
export function clockAt(clock: Detention, now = new Date()): Detention {
  if (!clock.running) return clock;
  const passed = Math.floor((now.getTime() - Date.parse(clock.clock_start)) / MINUTE);
  // The larger of the stored and the newly measured minutes counts, so a present time before
  // clock_start can't lower what was already reached.
  const elapsed_minutes = Math.max(clock.elapsed_minutes, passed);
  // After 157 minutes, 37 are past the 120 free ones and hold two whole increments of 15: 30
  // billable minutes, or 2500 cents at 5000 an hour.
  const increments = Math.floor(Math.max(0, elapsed_minutes - clock.free_minutes) / clock.increment_minutes);
  const billable_minutes = increments * clock.increment_minutes;
  const amount_cents = Math.round((billable_minutes / 60) * clock.rate_cents_per_hour);
  return { ...clock, elapsed_minutes, billable_minutes, amount_cents };
}

/**
 * The amounts are worked out while the clock still runs. Once running is false, clockAt returns
 * the clock as it is, which freezes them at this moment.
 */
export const stopClock = (clock: Detention, now: Date): Detention => ({
  ...clockAt(clock, now),
  running: false,
  ends_at: now.toISOString(),
});
