import { type BadgeTone, dayHere, parseDate } from '@/kit';
import { daysLeft } from '@/wallet/expiry';
import type { Ownership } from '../records';

const DAY_MS = 86_400_000;

/**
 * Whole days left until a paper expires, below 0 once it has. A calendar day counts to its end on the phone's clock: a
 * paper that is good until today has 0 days left. Null without a readable date.
 */
export function daysUntil(date: string | null | undefined, now: number): number | null {
  if (!date || date.length <= 10) return daysLeft(date, dayHere(now));
  const moment = parseDate(date);
  return moment && Math.floor((moment.getTime() - now) / DAY_MS);
}

/** No screen shows it yet. */
export function expiryTone(days: number | null): BadgeTone {
  if (days === null) return 'neutral';
  if (days < 0) return 'danger';
  return days <= 30 ? 'warning' : 'success';
}

const EXTRA_PAPER = { owned: [], loan: ['title'], lease: ['lease_agreement'], rent: ['lease_agreement'] };

/** The papers that a unit needs, by who owns it. No screen shows it yet. */
export function requiredDocTypes(ownership: Ownership | null | undefined, isTruck: boolean): string[] {
  return [
    'registration',
    'annual_inspection',
    'insurance',
    ...(isTruck && ownership !== 'rent' ? ['hut_2290'] : []),
    ...EXTRA_PAPER[ownership ?? 'owned'],
  ];
}
