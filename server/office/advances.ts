/*
 * Keeps the advances of all companies in one array per run, built from sample rows. Drivers'
 * requests are added to its front and decisions are written onto its entries, so callers that
 * filter it still hold the shared objects. Changing an entry from such a view changes it for
 * everybody.
 */
import { hoursAgo } from '@/demo/dates';
import type { AdvanceRequest } from '@/features/office/records';
import type { Person } from '../account/people';
import { kept, type Run } from '../http/kept';
import { sampleAccount } from './samples';

export type Advance = AdvanceRequest & { company: string; driverId: number; requested_at: string };

/**
 * The days count back from now and may be a fraction; cents are whole, so 40_000 is $400.
 */
type Sample = [driver: string, days: number, cents: number, reason: string | null, Advance['status'], note?: string];

/** None of the sample driver's is pending: that would lock her form. */
const SAMPLES: Sample[] = [
  ['two', 0.2, 40_000, 'Motel and meals while the truck is in the shop', 'pending'],
  ['driver', 19, 30_000, 'Car repair at home', 'approved'],
  ['driver', 47, 120_000, null, 'rejected', 'We can advance up to $500 a month.'],
];

/** Of all companies, newest first. */
export const allAdvances = kept((): Advance[] =>
  SAMPLES.map(([driver, days, amount_cents, reason, status, note], index) => {
    // Throws if no sample account has this name. The advance belongs to the first company of that
    // account.
    const { id: driverId, company } = sampleAccount(driver);
    // The helper takes hours: 0.2 days becomes 4.8 hours ago.
    const requested_at = hoursAgo(days * 24);
    return {
      ulid: `ADV${index + 1}`,
      company,
      driverId,
      amount_cents,
      reason,
      requested_at,
      status,
      decision_note: note ?? null,
    };
  }),
);

/** What a driver has to pay back to a company. */
export const advancedTo = (run: Run, company: string, { id }: Person) =>
  allAdvances(run).filter(
    (advance) => advance.company === company && advance.driverId === id && advance.status === 'approved',
  );
