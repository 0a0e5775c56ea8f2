import { inEnglish } from '@/i18n/i18n';
import { formatCents, formatDateTimeWithTz, parseDate } from '@/kit';
import type { Detention } from '../records';

type Time = string | null | undefined;

const MINUTE = 60_000;

/** Whole minutes; 0 for a time that is missing, unreadable or yet to come. */
export function minutesSince(time: Time, now: number): number {
  const start = parseDate(time ?? '')?.getTime() ?? now;
  return Math.max(0, Math.floor((now - start) / MINUTE));
}

/** "2h 05m" */
export function hoursMinutes(minutes: number): string {
  const whole = Math.max(0, Math.floor(minutes));
  return `${Math.floor(whole / 60)}h ${String(whole % 60).padStart(2, '0')}m`;
}

/** The clock as it stands now: one that runs goes on between two answers of the server. */
export function readClock(
  { running, clock_start, elapsed_minutes, free_minutes, billable_minutes }: Detention,
  now: number,
) {
  const elapsed = running ? Math.max(minutesSince(clock_start, now), elapsed_minutes) : elapsed_minutes;
  return {
    elapsed,
    isOver: billable_minutes > 0 || elapsed > free_minutes,
    held: running ? Math.max(0, elapsed - free_minutes) : billable_minutes,
  };
}

export type DetentionClaim = {
  loadNumbers: readonly string[];
  place: string;
  scheduledAt: string | null;
  arrivedAt: string | null;
  departedAt: string | null;
  detention: Detention;
};

/** What the driver sends to the broker who has to pay for the wait. */
export function detentionClaimText({ detention, ...claim }: DetentionClaim): string {
  const { amount_cents, free_minutes, billable_minutes } = detention;
  const timeOf = (time: string | null) => time && formatDateTimeWithTz(time, 'en');
  const lines = [
    ['load', claim.loadNumbers.join(', ')],
    ['place', claim.place],
    ['appointment', timeOf(claim.scheduledAt)],
    ['checkIn', timeOf(claim.arrivedAt)],
    ['checkOut', timeOf(claim.departedAt)],
    ['free', hoursMinutes(free_minutes)],
    ['billable', hoursMinutes(billable_minutes)],
    ['amount', amount_cents == null ? null : formatCents(amount_cents, 'USD', 'en')],
  ] as const;
  const known = lines.filter(([, value]) => value !== null);
  return [
    inEnglish('detention.claim.title'),
    ...known.map(([line, value]) => `${inEnglish(`detention.claim.${line}`)}: ${value}`),
  ].join('\n');
}
