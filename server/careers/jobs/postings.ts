/*
 * Builds the full posting that the job board sends, from a job, its company and the person who
 * looks at it. postingOf takes the short row, adds texts chosen by the job's kind, and puts in the
 * result of contactOf. The job routes also call contactOf and companyNameOf directly, to refuse
 * the company's own staff and to name the company in messages and applications.
 */
import { webOrigin } from '@/demo/origin';
import type { Person } from '../../account/people';
import { findCompany } from '../../market/companies';
import { type Job, jobRowOf } from '../../market/jobs';
import { picturesOf } from '../../market/pictures/pictures';

/** Postings that show the other ways in which a company can be reached. */
const REPOSTED = 'DJ9';
const WITHOUT_PHONE = 'DJ6';

/**
 * Keyed by a job's home_time; a value not listed here gives null lanes.
 */
const LANES: Record<string, string> = {
  daily: 'Within 150 miles',
  weekly: 'Regional, five states',
  otr: 'All 48 states',
};
const ENDORSEMENTS: Record<string, string[]> = { tanker: ['Tanker (N)', 'Hazmat (H)'] };
const BENEFITS = ['Health insurance', 'Paid detention', '401(k) match', 'Rider and pet policy'];

/**
 * A job whose company is not found gets an empty name, so callers can use the result as a string.
 */
export const companyNameOf = (job: Job) => findCompany(job.company_ulid)?.name ?? '';

/** The carrier's office staff see the postings of the first sample company as their own. */
export const contactOf = (job: Job, person: Person) => ({
  own: job.company_ulid === 'DCO1' && person.memberships.some(({ roles }) => !roles.includes('driver')),
  external: job.ulid === REPOSTED,
  apply_url: job.ulid === REPOSTED ? 'https://jobs.prairielantern.example/team-drivers' : null,
  phone: job.ulid !== WITHOUT_PHONE,
});

/** A posting as the job board gives it. */
export function postingOf(job: Job, person: Person, favorites: string[]) {
  // A missing company leaves these four undefined instead of throwing.
  const { ulid, name, verified, logo_url } = findCompany(job.company_ulid) ?? {};
  const isEmployee = job.driver_type === 'company_driver';
  return {
    ...jobRowOf(job, favorites),
    company: { ulid, name, verified, logo_url },
    description: `${job.excerpt} Orientation in ${job.city} takes two days and is paid, with travel and hotel on us.`,
    lanes: LANES[job.home_time] ?? null,
    pay_description: isEmployee
      ? 'Paid every Friday, with a safety bonus each quarter.'
      : 'You keep the whole fuel surcharge.',
    requirements: ['Class A CDL', 'Clean driving record for 3 years'],
    endorsements: ENDORSEMENTS[job.equipment] ?? [],
    benefits: isEmployee ? BENEFITS : ['Fuel discounts', 'Plates and permits'],
    photos: job.cover_url ? picturesOf('sleeper', 'red', 0) : [],
    share_url: `${webOrigin}/job/${job.ulid.toLowerCase()}`,
    contact: contactOf(job, person),
  };
}
