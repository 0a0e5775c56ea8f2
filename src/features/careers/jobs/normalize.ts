/*
 * Turns a server posting, where any field may be missing, into a Job with its defaults filled in.
 * normalizeJob takes its pay text from paySummary, which formats each bound through amountText.
 */
import type { Job, Posting } from './records';

const PAY_SUFFIXES = new Map([
  ['per_mile', '/mi'],
  ['per_hour', '/hr'],
  ['per_week', '/wk'],
  ['per_year', '/yr'],
  ['per_load', '/load'],
  ['percent', ' of gross'],
]);

function amountText(amount: number, unit: string): string {
  if (unit === 'percent') return `${Math.round(amount) / 100}%`;
  // Per-mile pay keeps its cents even when whole ($1.00); other units drop them, so 3000 reads
  // $30.
  const decimals = unit === 'per_mile' || amount % 100 !== 0 ? 2 : 0;
  // The comma goes before each full group of three digits; two decimals are too few to get one.
  return `$${(amount / 100).toFixed(decimals).replace(/\B(?=(\d{3})+(?!\d))/g, ',')}`;
}

/** "$0.70–$0.85/mi", written the way the trade does in every language. Null for a posting without pay. */
export function paySummary({ pay_summary, pay_min_cents, pay_max_cents, pay_unit }: Posting): string | null {
  if (pay_summary) return pay_summary;
  const unit = pay_unit ?? '';
  // The Set merges equal bounds, so 100 and 100 read as one amount. Zero is a real bound and
  // stays.
  const bounds = [...new Set([pay_min_cents, pay_max_cents])].filter((bound) => bound !== null && bound !== undefined);
  if (bounds.length === 0) return null;
  return bounds.map((bound) => amountText(bound, unit)).join('–') + (PAY_SUFFIXES.get(unit) ?? '');
}

export function normalizeJob(posting: Posting): Job {
  const years = posting.min_experience_years;
  return {
    ...posting,
    ulid: posting.ulid ?? '',
    title: posting.title ?? '',
    company: posting.company ?? { name: '', verified: false },
    driver_type: posting.driver_type ?? 'company_driver',
    state: posting.state ?? posting.states?.[0] ?? null,
    pay_summary: paySummary(posting),
    pay_description: posting.pay_description ?? null,
    lanes: posting.lanes ?? null,
    description: posting.description ?? null,
    requirements: [
      posting.requirements ?? [],
      posting.endorsements ?? [],
      years ? `${years}+ yr experience` : [],
    ].flat(),
  };
}
