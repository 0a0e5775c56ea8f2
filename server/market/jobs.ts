/*
 * Expands a compact table into the job postings when the module loads, and gives the lookup and
 * the list row that other routes use. A row's position decides its id, age, excerpt and promotion,
 * so moving a row changes all four. Postings hold codes such as `full_time`; `jobRowOf` swaps two
 * of them for labels from `JOB_FILTERS` and adds the company's details on a copy, which leaves the
 * shared postings unchanged.
 */
import { jobFiltersFixture } from '@/demo/fixtures/choices';
import { findCompany } from './companies';
import { inDays, type Tier } from './listing';
import { type Paint, pictureOf } from './pictures/pictures';
import { type City, placeOf } from './places';

/** The job postings, which the marketplace lists among its items and the job board shows under the same ids. */

export const JOB_FILTERS = {
  ...jobFiltersFixture,
  pay_unit: [
    { value: 'per_mile', label: 'Per mile' },
    { value: 'per_week', label: 'Per week' },
    { value: 'per_year', label: 'Per year' },
    { value: 'per_load', label: 'Per load' },
    { value: 'percent', label: 'Percent of gross' },
  ],
};

/**
 * Amounts are in hundredths of the unit: 70 per mile is $0.70, 135_000 per week is $1,350, and
 * 8500 with `percent` is 85% of gross. Equal bounds, as in 18_000 and 18_000, state a fixed pay.
 */
type Pay = [unit: string, min: number, max: number];
/**
 * The company is given by its id from the companies table, which rests on the order of the rows
 * there.
 */
type Row = [title: string, company: string, City, driver: string, equipment: string, home: string, years: number, Pay];

/**
 * Add new rows at the end. The first row becomes DJ1, which `buyerOf` also names as a sample
 * favourite, and the keys of `PROMOTED` point at positions in this table.
 */
const ROWS: Row[] = [
  ['OTR reefer driver, home weekly', 'DCO1', 'Dallas', 'company_driver', 'reefer', 'weekly', 2, ['per_mile', 70, 85]],
  [
    'Local flatbed driver, home daily',
    'DCO2',
    'Kansas City',
    'company_driver',
    'flatbed',
    'daily',
    1,
    ['per_week', 135_000, 160_000],
  ],
  [
    'Owner-operators for dry van, no forced dispatch',
    'DCO1',
    'Fort Worth',
    'owner_operator',
    'dry_van',
    'otr',
    2,
    ['percent', 8500, 8800],
  ],
  [
    'Dedicated Southwest lanes',
    'DCO7',
    'Phoenix',
    'company_driver',
    'dry_van',
    'weekly',
    1,
    ['per_year', 7_800_000, 9_200_000],
  ],
  ['Lease to own, nothing down', 'DCO7', 'Fontana', 'lease_operator', 'reefer', 'otr', 1, ['percent', 7000, 7500]],
  [
    'Weekend intermodal driver',
    'DCO2',
    'Joliet',
    'company_driver',
    'dry_van',
    'daily',
    0,
    ['per_load', 18_000, 18_000],
  ],
  [
    'Regional tanker driver',
    'DCO7',
    'Houston',
    'company_driver',
    'tanker',
    'weekly',
    3,
    ['per_week', 170_000, 205_000],
  ],
  ['New CDL holders, paid training', 'DCO1', 'Memphis', 'company_driver', 'dry_van', 'otr', 0, ['per_mile', 52, 58]],
  ['Team drivers, coast to coast', 'DCO2', 'Chicago', 'company_driver', 'reefer', 'otr', 2, ['per_mile', 88, 96]],
  ['Step deck owner-operators', 'DCO7', 'Denver', 'owner_operator', 'step_deck', 'weekly', 3, ['percent', 8200, 8200]],
  [
    'Night linehaul, home every morning',
    'DCO2',
    'Indianapolis',
    'company_driver',
    'dry_van',
    'daily',
    1,
    ['per_mile', 68, 74],
  ],
  ['Southeast regional reefer', 'DCO1', 'Atlanta', 'company_driver', 'reefer', 'weekly', 1, ['per_mile', 64, 72]],
];

/**
 * Handed out in turn, so the first, fourth and seventh postings share a text.
 */
const EXCERPTS = [
  'Late-model trucks, paid detention, a dispatcher who knows your name.',
  'Steady freight all year, paid every Friday, health insurance after 30 days.',
  'No-touch freight, mostly drop and hook. Riders and pets are welcome.',
];
/**
 * Keys are zero-based row positions: 0 is DJ1 and 3 is DJ4. The paint also decides whether a
 * posting has a cover picture at all.
 */
const PROMOTED: Record<number, [Tier, Paint]> = { 0: ['featured', 'red'], 3: ['top', 'orange'] };

/**
 * Runs once, so the publishing times are fixed at module load and do not move with later requests.
 * Each row is 1.4 days older than the one before: the first is 0.3 days old and the twelfth 0.3 +
 * 11 × 1.4 = 15.7, which leaves the array sorted newest first.
 */
export const JOBS = ROWS.map(([title, company_ulid, city, driver_type, equipment, home_time, years, pay], index) => {
  const place = placeOf(city);
  // A row without a promotion falls back to the empty array, which gives a null `promotion` and an
  // undefined `paint`, and so a null cover.
  const [promotion = null, paint] = PROMOTED[index] ?? [];
  return {
    ulid: `DJ${index + 1}`,
    kind: 'job' as const,
    title,
    company_ulid,
    driver_type,
    equipment,
    home_time,
    promotion,
    ...place,
    states: [place.state],
    employment_type: title.startsWith('Weekend') ? 'part_time' : 'full_time',
    min_experience_years: years,
    pay_unit: pay[0],
    pay_min_cents: pay[1],
    pay_max_cents: pay[2],
    excerpt: EXCERPTS[index % EXCERPTS.length] ?? '',
    cover_url: paint ? pictureOf('sleeper', paint, index) : null,
    published_at: inDays(-0.3 - index * 1.4),
  };
});

export type Job = (typeof JOBS)[number];

export const findJob = (ulid: string) => JOBS.find((job) => job.ulid === ulid);

/**
 * A value that the filter list does not contain gives null, not the raw code.
 */
const labelOf = (filter: 'employment_type' | 'home_time', job: Job) =>
  JOB_FILTERS[filter].find(({ value }) => value === job[filter])?.label ?? null;

/** A posting as the lists give it to somebody who has saved these jobs. */
export function jobRowOf(job: Job, favorites: string[]) {
  // An id that matches no company still gives a row, with a null name and logo and an unverified
  // seller. Only the employment type and home time become labels; the driver type, equipment and
  // pay unit remain codes.
  const company = findCompany(job.company_ulid);
  return {
    ...job,
    employment_type: labelOf('employment_type', job),
    home_time: labelOf('home_time', job),
    company_name: company?.name ?? null,
    company_logo_url: company?.logo_url ?? null,
    seller_verified: company?.verified ?? false,
    favorited: favorites.includes(job.ulid),
  };
}
