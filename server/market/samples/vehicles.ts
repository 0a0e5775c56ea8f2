/*
 * Makes up demo trucks and trailers from a running index: remainders and table look-ups stand in
 * for chance. The two exported functions choose make, model, body and color, then hand make, model
 * and the price when new to a shared helper, which derives age, price, terms, VIN and seller. They
 * spread its fields into the sample and add what only a truck or a trailer has. Using a different
 * divisor for each trait keeps the traits from rising and falling together.
 */
import { MODELS_BY_MAKE, TRAILER_MAKES, TRUCK_MAKES } from '@/core/catalog/vehicleCatalog';
import { thisYear } from '@/demo/dates';
import { TIERS } from '../listing';
import { CITY_NAMES, placeOf } from '../places';
import { inTurn, type Sample } from './sample';

const PAINTS = [
  'white',
  'blue',
  'red',
  'black',
  'silver',
  'green',
  'white',
  'orange',
  'gray',
  'yellow',
  'red',
] as const;
const OWNERS = ['Luis Carranza', 'Priya Nair', 'Walt Jennings', 'Oksana Bilyk', 'Terrence Boyd'];
const STORIES = [
  'One owner, serviced on time, all receipts in a folder. Ready to work.',
  'Fleet maintained, with a fresh DOT inspection. New brakes all around last spring.',
  'Selling because I am getting off the road. Tires at 70%, no leaks, everything works.',
  'Clean title in hand. Bring your mechanic and take as long as you like.',
];

/** What trucks and trailers have in common: the older, the cheaper, and some are for rent or lease. */
function vehicle(index: number, newPrice: number, dealer: string, make: string, model: string) {
  // Ages run from 0 to 12 years. As 5 and 13 share no factor, 13 indexes in a row get 13 different
  // ages: index 0 is 6 years old, index 4 is new.
  const age = (index * 5 + 6) % 13;
  // Each year takes off 16%, index % 7 adds up to 15%, and the result is rounded to 250 dollars.
  // Truck 5 is 5 years old: 168,000 * 0.84^5 * 1.125 is about 79,042, so 79,000.
  const dollars = Math.round((newPrice * 0.84 ** age * (1 + (index % 7) / 40)) / 250) * 250;
  // Two of nine are for rent or lease; the others find no entry here and are for sale.
  const terms = [
    { kind: 'equipment_rent', price_period: 'week', price_cents: Math.round(200 + dollars / 130) * 100 },
    { kind: 'equipment_lease', price_period: 'month', price_cents: Math.round(500 + dollars / 50) * 100 },
  ][(index + 4) % 9];
  // Rented and leased vehicles come from a company, so terms rule out a private seller: index 2 is
  // private, index 5 is for rent and isn't.
  const isPrivate = !terms && index % 3 === 2;
  // terms is spread after price_cents, so a weekly or monthly rate replaces the sale price, even a
  // null one; without terms the spread adds nothing. Truck 5 rents for 200 + 79,000 / 130, rounded
  // to 808 dollars a week. A VIN has 17 characters and no I, O or Q, hence the X; the number at
  // its end keeps six digits up to index 203.
  const fields: Partial<Sample> = {
    description: inTurn(STORIES, index),
    price_cents: index % 17 === 16 ? null : dollars * 100,
    ...terms,
    year: thisYear - age,
    make,
    model,
    vin: `1TRV${make.slice(0, 2).toUpperCase().replace(/[IOQ]/g, 'X')}5D8LS${204_117 + index * 3_919}`,
    condition: age === 0 ? 'new' : index % 19 === 9 ? 'salvage' : 'used',
    tech_condition: index % 19 === 9 ? 'needs_repair' : inTurn(['excellent', 'good', 'fair'], Math.floor(age / 5)),
    had_accident: index % 19 === 9,
    sold_by_owner: isPrivate,
    promotion: index % 13 === 0 ? inTurn(TIERS, index + 2) : null,
    allow_calls: index % 10 !== 7,
  };
  const by = isPrivate ? inTurn(OWNERS, index) : index % 8 === 4 ? 'Juniper Flats Freight' : dealer;
  return { age, fields: { ...fields, title: `${thisYear - age} ${make} ${model}`, at: inTurn(CITY_NAMES, index), by } };
}

const TRUCK_BODIES = [
  'sleeper',
  'sleeper',
  'day_cab',
  'sleeper',
  'dump',
  'sleeper',
  'box',
  'day_cab',
  'sleeper',
  'flatbed',
] as const;

export function truck(index: number): Sample {
  const make = inTurn(TRUCK_MAKES, index).value;
  // The model moves on once in 14 trucks, so indexes 0 to 13 ask for position 0 and 14 to 27 for
  // position 1.
  const model = inTurn(MODELS_BY_MAKE[make] ?? [], Math.floor(index / 14)).value;
  const { age, fields } = vehicle(index, 168_000, 'Caprock Truck Sales', make, model);
  const body = inTurn(TRUCK_BODIES, index);
  const color = inTurn(PAINTS, index);
  // From 400 to 540 in steps of 35. The engine follows from it: 435 gives 13 liters, 470 gives 15.
  const horsepower = 400 + (index % 5) * 35;
  const video = {
    provider: 'youtube',
    url: 'https://www.youtube.com/watch?v=sampletruck',
    poster_url: null,
    duration_seconds: 90,
  };
  // Mileage grows with age, so it agrees with the year: truck 0 has 6 * 74,000 + 120 = 444,120, a
  // new one just the 120.
  return {
    ...fields,
    category_id: 2,
    body_type: body,
    color,
    shows: [body, color],
    mileage: age * (74_000 + (index % 6) * 4_350) + 120,
    mileage_unit: placeOf(fields.at).country === 'US' ? 'mi' : 'km',
    video: index % 6 === 0 ? video : null,
    attributes: {
      engine: `${horsepower > 460 ? 15 : 13}-liter diesel`,
      horsepower,
      transmission: inTurn(['amt', 'manual', 'automatic'], index),
      axles: 3,
      sleeper: body === 'sleeper',
      apu: body === 'sleeper' && index % 2 === 0,
    },
  };
}

/**
 * Body type, model name, price when new in dollars, color. The color also decides the length in
 * trailer: white ones are 53 feet, the others 48.
 */
const TRAILER_BODIES = [
  ['reefer', 'Reefer', 86_000, 'white'],
  ['dry_van', 'Dry Van', 52_000, 'white'],
  ['flatbed_semi', 'Flatbed', 48_000, 'black'],
  ['dry_van', 'Plate Van', 55_000, 'silver'],
  ['drop_deck', 'Drop Deck', 61_000, 'red'],
  ['reefer', 'Multi-Temp', 98_000, 'white'],
  ['tank', 'Tanker', 112_000, 'silver'],
] as const;

export function trailer(index: number): Sample {
  const [body, model, newPrice, color] = inTurn(TRAILER_BODIES, index);
  const make = inTurn(TRAILER_MAKES, index + 1).value;
  // The shift by 95 keeps a trailer from sharing age, terms and VIN digits with the truck of the
  // same index. Trailer 0 counts as 95: age 481 % 13 = 0, so it is new, and 99 % 9 = 0 puts it up
  // for rent.
  return {
    ...vehicle(index + 95, newPrice, 'Lakeshore Trailer Leasing', make, model).fields,
    category_id: 3,
    body_type: body,
    color,
    shows: [body, color],
    attributes: {
      length_ft: color === 'white' ? 53 : 48,
      gvwr_lbs: 68_000,
      suspension: index % 4 ? 'Air ride' : 'Spring',
    },
  };
}
