/*
 * Builds the demo companies from a short table when the module loads, and turns a name into the
 * seller shown on a listing. Ids come from a row's position in the table, and other modules refer
 * to companies by those ids, so the order of the rows is part of the data. `findCompany` looks a
 * company up by id, while `sellerNamed` looks it up by name and makes up steady details for names
 * that have no company.
 */
import { day } from '@/demo/dates';
import { logo } from '@/demo/pictures';
import { demoCompany } from '@/demo/user';
import { pictureOf } from './pictures/pictures';
import { type City, placeOf } from './places';

/** Who stands behind a listing or a job: a company, a person with an account here, or a private seller without one. */
export type Seller = {
  name: string;
  verified: boolean;
  member_since: string;
  phone: string | null;
  company_ulid: string | null;
  /**
   * The link to an account. `isOwn` compares it with a person's id, so a seller with null here has
   * nobody who can manage the listing.
   */
  personId: number | null;
};

type Row = [name: string, type: string, city: City, paint: string, about: string | null];

const ROWS: Row[] = [
  [
    demoCompany.name,
    'Carrier',
    'Dallas',
    '#173f6b',
    'A family carrier from North Texas that also sells the trucks it has looked after.',
  ],
  ['Prairie Lantern Transport', 'Carrier', 'Kansas City', '#7a4b12', null],
  [
    'Caprock Truck Sales',
    'Equipment dealer',
    'Fort Worth',
    '#a3281f',
    'Fleet-maintained tractors with their service records. Every truck leaves with a fresh DOT inspection.',
  ],
  [
    'Lakeshore Trailer Leasing',
    'Equipment dealer',
    'Joliet',
    '#0f6a8a',
    'Vans, reefers and flatbeds by the week or by the year, from yards across the country.',
  ],
  [
    'Ironwood Parts Supply',
    'Parts supplier',
    'Atlanta',
    '#44503a',
    'New and rebuilt heavy-duty parts. Ordered by three, shipped the same day.',
  ],
  ['Trinity Mobile Diesel', 'Repair shop', 'Dallas', '#c2570c', 'Six service trucks on the road day and night.'],
  [
    'Copper Ridge Logistics',
    'Carrier',
    'Phoenix',
    '#8a4a2b',
    'Regional and dedicated freight across the Southwest, with drivers home every week.',
  ],
];

/**
 * The jobs table names companies by literal id, such as DCO7 for the seventh row, so a row
 * inserted in the middle would hand those jobs to another company; add new rows at the end. A null
 * `about` also switches off `verified`, `page_active` and `website`. The logo takes the capitals
 * of the name and the website its first two words: "Caprock Truck Sales" gives "CTS" and
 * "caprocktruck.example".
 */
const COMPANIES = ROWS.map(([name, type_label, city, paint, about], index) => ({
  ulid: `DCO${index + 1}`,
  name,
  type_label,
  ...placeOf(city),
  verified: about !== null,
  member_since: day(-300 - index * 170),
  logo_url: logo(name.replace(/[^A-Z]/g, ''), paint),
  banner_url: pictureOf(index % 2 ? 'reefer' : 'sleeper', index % 2 ? 'white' : 'red', index),
  page_active: about !== null,
  about,
  website: about && `${name.toLowerCase().split(' ').slice(0, 2).join('')}.example`,
}));

/**
 * Null matches no company, so a seller without a company gets undefined.
 */
export const findCompany = (ulid: string | null) => COMPANIES.find((company) => company.ulid === ulid);

/**
 * The last two digits are 10 plus the length of the name: "Caprock Truck Sales" has 19 characters
 * and gets 555-0129. Names of equal length share a number.
 */
const phoneOf = (name: string) => `(214) 555-01${10 + name.length}`;

/** The company of this name; any other name is a seller without a page. */
export function sellerNamed(name: string): Seller {
  // The match is exact, including capitals.
  const company = COMPANIES.find((candidate) => candidate.name === name);
  return {
    name,
    verified: company?.verified ?? false,
    member_since: company?.member_since ?? day(-40 * name.length),
    phone: phoneOf(name),
    company_ulid: company?.ulid ?? null,
    personId: null,
  };
}
