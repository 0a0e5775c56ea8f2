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

/** The server is asked every two minutes: when its last answer is older than this, the next one is overdue. */
const OVERDUE_MINUTES = 3;

/**
 * The clock as it stands now. One that runs is counted on from the server's minutes, since the phone's clock may be a day
 * off, and up to the departure, of which the server may not know yet. An amount is for the minutes that it came with: the
 * clock waits with it for the next answer, and goes on without it when that is overdue.
 */
export function readClock(detention: Detention, departedAt: Time, now: number) {
  const { running, read_at, elapsed_minutes, free_minutes, billable_minutes, amount_cents } = detention;
  const isOverAt = (elapsed: number) => billable_minutes > 0 || elapsed > free_minutes;
  const age = minutesSince(read_at, now);
  const isCounting =
    running && (amount_cents == null || !isOverAt(elapsed_minutes) || age >= OVERDUE_MINUTES || !!departedAt);
  const elapsed = isCounting ? Math.max(0, elapsed_minutes + age - minutesSince(departedAt, now)) : elapsed_minutes;
  return {
    elapsed,
    /** Whether the free time is over. */
    isOver: isOverAt(elapsed),
    held: running ? Math.max(0, elapsed - free_minutes) : billable_minutes,
    hasAmount: !isCounting,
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
