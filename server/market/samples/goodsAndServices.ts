/*
 * Expands short tables into samples of goods, repair shops and business services, from which
 * sampleMarket makes listings. What the tables don't state, such as the city, the seller or the
 * years in business, follows from a row's position. The samples are therefore the same on every
 * start, but inserting a row changes those that come after it.
 */
import type { Paint, Subject } from '../pictures/pictures';
import { CITY_NAMES, type City } from '../places';
import { inTurn, type Sample } from './sample';

/**
 * The last two entries stay together as the subject and paint of the photos. Prices are in dollars
 * here and in cents in the sample.
 */
type Goods = [category: number, title: string, dollars: number, condition: string, Subject, Paint];

/**
 * The first row becomes DMK4, since othersListings puts the first of each sort in front.
 */
const GOODS: Goods[] = [
  [20, 'Holmgren T-4100 turbocharger', 850, 'used', 'turbo', 'red'],
  [20, 'Rebuilt 15-liter diesel, 505 hp', 18_500, 'used', 'engine', 'red'],
  [20, '13-liter take-out engine, runs well', 9_900, 'used', 'engine', 'green'],
  [20, 'Variable turbocharger with actuator', 2_150, 'new', 'turbo', 'blue'],
  [21, 'Eight drive tires 295/75R22.5', 2_640, 'new', 'tires', 'black'],
  [21, 'Two steer tires on aluminum wheels', 780, 'used', 'tires', 'black'],
  [14, 'ELD tablet with dash mount', 189, 'new', 'tablet', 'blue'],
  [14, 'Truck navigator, 8 inch', 240, 'used', 'tablet', 'green'],
  [15, 'Propane forklift, 5,000 lbs', 14_200, 'used', 'forklift', 'yellow'],
  [15, 'Electric forklift with charger', 17_800, 'used', 'forklift', 'orange'],
  [16, 'Twelve 4-inch winch straps', 165, 'new', 'straps', 'yellow'],
  [16, 'Ratchet straps for E-track, box of 20', 139, 'new', 'straps', 'blue'],
  [17, 'Long-haul T-shirt, heavy cotton', 24, 'new', 'shirt', 'blue'],
];

/**
 * Every second city is taken, from the third on: row 0 lies in Atlanta, row 1 in Indianapolis, and
 * row 12 wraps around to Fort Worth. Every third row has a private seller. Part numbers rise by
 * 37, from HD-4100 to HD-4137 and so on. No kind is given, so listingFrom makes these equipment
 * sales.
 */
export const goods = GOODS.map(
  ([category_id, title, dollars, condition, ...shows], index): Sample => ({
    category_id,
    title,
    description: 'Checked and ready to go. Pick it up, or we ship it the same day.',
    price_cents: dollars * 100,
    condition,
    shows,
    at: inTurn(CITY_NAMES, index * 2 + 2),
    by: index % 3 === 2 ? 'Walt Jennings' : 'Ironwood Parts Supply',
    attributes: { part_number: `HD-${4100 + index * 37}`, oem: index % 2 === 0 },
  }),
);

/**
 * Category, title, trade and description; the trade follows the city's name to form the shop's
 * name. The first five of the 23 cities get all three rows and each of the others one, which makes
 * 33 shops. Memphis, at index 5, gets row 5 % 3 = 2, the towing. Only category 22 states a price,
 * 145 dollars. A shop has no photo when its city index plus its row index leaves 3 after division
 * by 4, so listings without pictures occur too.
 */
const REPAIRS = [
  [
    10,
    'Mobile diesel repair, day and night',
    'Mobile Diesel',
    'Brakes, air leaks, cooling and electrical trouble fixed where you stand.',
  ],
  [
    22,
    'Roadside tire service',
    'Tire Rescue',
    'New and used tires on the truck, mounted on the shoulder within the hour.',
  ],
  [23, 'Heavy-duty towing and recovery', 'Heavy Towing', 'Fifty-ton wreckers, load shifts and winch-outs.'],
] as const;

/** Every city has a shop, so that roadside help finds one; the first five have all three. */
export const repairs = CITY_NAMES.flatMap((at, cityIndex) =>
  (cityIndex < 5 ? REPAIRS : [inTurn(REPAIRS, cityIndex)]).map(
    ([category_id, title, trade, description], index): Sample => ({
      kind: 'service',
      category_id,
      title,
      description,
      price_cents: category_id === 22 ? 14_500 : null,
      at,
      by: cityIndex + index === 0 ? 'Trinity Mobile Diesel' : `${at} ${trade}`,
      shows:
        (cityIndex + index) % 4 === 3
          ? null
          : ['workshop', inTurn(['orange', 'blue', 'red', 'green'], cityIndex + index)],
      attributes: { years_in_business: 4 + cityIndex, around_the_clock: category_id !== 22 },
    }),
  ),
);

/**
 * The city is typed as City, so a misspelled or unlisted one doesn't compile. Each row becomes one
 * listing, and its position decides its paint, its years in business and whether it is promoted.
 */
const OFFICES: [category: number, title: string, by: string, at: City, description: string][] = [
  [
    6,
    'Dispatch for owner-operators, 5% flat',
    'Bright Lane Dispatch',
    'Chicago',
    'We book, negotiate and do the paperwork. No forced loads, no contract.',
  ],
  [
    7,
    'Same-day factoring from 1.9%',
    'Keystone Freight Capital',
    'Harrisburg',
    'Send the signed bill by noon and be paid by five. Broker checks are free.',
  ],
  [
    8,
    'Liability and cargo insurance',
    'Shelterbelt Insurance',
    'Kansas City',
    'Quotes from nine insurers within a day. New authorities welcome.',
  ],
  [
    9,
    'ELD with support around the clock',
    'Milepost Logs',
    'Columbus',
    'Plugs in within minutes. Help in English, Spanish and Ukrainian.',
  ],
  [
    12,
    'IFTA, IRP and oversize permits',
    'Statewide Permit Desk',
    'Oklahoma City',
    'Quarterly filings and trip permits for all 48 states.',
  ],
  [
    13,
    'Bookkeeping and taxes for truckers',
    'Ledger Road Accounting',
    'Dallas',
    'Per diem, depreciation and quarterly estimates by people who know trucking.',
  ],
  [
    11,
    'Class A CDL in four weeks',
    'Crossroads Driving School',
    'Indianapolis',
    'Day and weekend classes. Take the test in the truck you learned on.',
  ],
  [
    19,
    'Fenced truck parking by the month',
    'Southside Truck Yard',
    'Atlanta',
    'Lit, paved and watched by cameras, two minutes from the interstate.',
  ],
];

/**
 * The second row is the featured one, and listingFrom then lets the promotion end in six days. The
 * third row, index 2, gets a red office and 3 + 2 * 2 = 7 years in business. All rows share the
 * remaining attributes, so parking spaces are stated for an insurer as well.
 */
export const businessServices = OFFICES.map(
  ([category_id, title, by, at, description], index): Sample => ({
    kind: 'service',
    category_id,
    title,
    by,
    at,
    description,
    shows: ['office', inTurn(['blue', 'green', 'red'], index)],
    promotion: index === 1 ? 'featured' : null,
    attributes: { coverage_states: 'All 48 states', years_in_business: 3 + index * 2, spaces: 120 },
  }),
);
