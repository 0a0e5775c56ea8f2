/*
 * Keeps the facilities that drivers review, filled from a compact table of samples, and works out
 * the figures shown for each. Places are stored with their full reviews and notes but without
 * totals. `summaryOf` computes those from the reviews at each call, so a new review counts at once
 * and nothing has to be updated beside it.
 */
import { hoursAgo } from '@/demo/dates';
import { facilityFixture } from '@/demo/fixtures/community';
import type { Facility, FacilityReview, Parking } from '@/features/community/facilities/records';
import { kept } from '../http/kept';
import { sampleVoters, type Votable } from './votes';

export type Review = FacilityReview & Votable & { by: string };
export type Note = Votable & { ulid: string; by: string; kind: string; body: string };
type Place = Omit<Facility, 'aggregates'> & { reviews: Review[]; notes: Note[] };

/**
 * Tuples keep the table short, but their meaning lies in the order: `facilitiesOf` takes them
 * apart by position.
 */
type Sample = {
  head: [
    ulid: string,
    name: string,
    city: string,
    state: string,
    category: string,
    code: string | null,
    google: number | null,
  ];
  reviews: [rating: number, parking: Parking, wait: number, text: string][];
  notes: [kind: string, body: string][];
};

/**
 * The reviews of a place stand latest first, as the times given to them below require. The last
 * place has none, and shows what a summary without data looks like.
 */
const SAMPLES: Sample[] = [
  {
    head: ['FAC1', 'Red Barn Travel Plaza', 'Effingham', 'IL', 'truck_stop', null, 4.2],
    reviews: [
      [4, 'yes', 0, 'Clean showers, parking fills up by seven.'],
      [5, 'yes', 0, 'Quiet back row and a real kitchen.'],
    ],
    notes: [['parking', 'The gravel lot behind the wash takes another twenty trucks.']],
  },
  {
    head: ['FAC2', 'Big Windmill Truck Stop', 'Amarillo', 'TX', 'truck_stop', null, 3.8],
    reviews: [[3, 'limited', 15, 'Good coffee, but only two diesel lanes were open.']],
    notes: [],
  },
  {
    head: [facilityFixture.ulid, facilityFixture.name, 'Fort Worth', 'TX', 'amazon_fc', 'XFT4', 3.9],
    reviews: [
      [2, 'no', 120, 'Two hours at the gate, and no place to wait.'],
      [4, 'limited', 45, 'Drop and hook went quickly at night.'],
    ],
    notes: [
      ['entrance', 'Trucks use the north gate. The first driveway is for cars and has no room to turn.'],
      ['check_in', 'They won’t let you in more than 30 minutes early.'],
      ['docks', 'Doors 40 to 52 are a blind-side back.'],
    ],
  },
  {
    head: ['FAC3', 'Truckee Valley Produce', 'Reno', 'NV', 'shipper', 'TVP1', null],
    reviews: [[3, 'limited', 90, 'Slow on Mondays, but they let you sleep at the fence.']],
    notes: [['check_in', 'Have the reefer at 34 before you check in, or you go to the back of the line.']],
  },
  { head: ['FAC4', 'White River Metal Works', 'Indianapolis', 'IN', 'receiver', null, null], reviews: [], notes: [] },
];

/**
 * Ulids are built from the place and a count from 1, as in `FAC1R2`. Review times grow with the
 * position: the two of the first place are 20 and 220 hours old. `overnight` follows from parking,
 * so "limited" counts as possible and "no" does not.
 */
export const facilitiesOf = kept((): Place[] =>
  SAMPLES.map(({ head: [ulid, name, city, state, category, facility_code, google_rating], reviews, notes }, index) => ({
    ulid,
    name,
    city,
    state,
    category,
    facility_code,
    google_rating,
    google_attribution: null,
    reviews: reviews.map(([rating, parking, wait_minutes, text], n) => ({
      ulid: `${ulid}R${n + 1}`,
      by: `U${n + 2}`,
      rating,
      parking,
      wait_minutes,
      text,
      restroom: true,
      overnight: parking !== 'no',
      voters: sampleVoters(8 - index - n),
      created_at: hoursAgo(20 * (index + 1) + 200 * n),
    })),
    notes: notes.map(([kind, body], n) => ({
      ulid: `${ulid}N${n + 1}`,
      by: `U${n + 2}`,
      kind,
      body,
      voters: sampleVoters(6 - 2 * n),
    })),
  })),
);

/**
 * Null for an empty list, where the division 0 / 0 would give NaN.
 */
export const average = (values: number[]): number | null =>
  values.length === 0 ? null : values.reduce((sum, value) => sum + value, 0) / values.length;

function median(values: number[]): number | null {
  // Falls between two positions when the count is even. For waits of 120 and 45 minutes it is 0.5,
  // so the slice takes both and the median is 82.5, which `rounded` makes 83. For three values it
  // is 1, and the slice holds the middle one alone. An empty list gives an empty slice, and so
  // null.
  const middle = (values.length - 1) / 2;
  return average([...values].sort((one, other) => one - other).slice(Math.floor(middle), Math.ceil(middle) + 1));
}

/**
 * Null has to be passed through, as `Math.round(null)` would turn "no data" into 0.
 */
const rounded = (value: number | null) => (value === null ? null : Math.round(value));

/** The parking verdict is the most frequent answer, and of equally frequent ones the latest. */
export function summaryOf({ reviews, notes: _, ...facility }: Place): Facility {
  // Reviews without a parking answer drop out here, and so have no say in the verdict.
  const answers = reviews.flatMap(({ parking }) => parking ?? []);
  const times = (answer: Parking) => answers.filter((other) => other === answer).length;
  // The sort is stable, so equally frequent answers keep the order of the reviews, latest first:
  // "no" and "limited" once each give "no" if that review is the newer. The overnight share is an
  // average of 100s and 0s, so one yes and one no make 50.
  const aggregates = {
    rating: average(reviews.map(({ rating }) => rating)),
    review_count: reviews.length,
    parking: [...answers].sort((one, other) => times(other) - times(one))[0] ?? null,
    overnight_pct: rounded(average(reviews.map(({ overnight }) => (overnight ? 100 : 0)))),
    median_wait_minutes: rounded(median(reviews.flatMap(({ wait_minutes }) => wait_minutes ?? []))),
  };
  return { ...facility, aggregates };
}
