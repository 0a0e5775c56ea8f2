/*
 * Builds the list of screens that the sweeps open, from the files under `src/screens`. The folder
 * is read once, when this module loads, by a path relative to the working directory. Each file
 * name becomes a route, `openingsOf` picks the rows of OPENINGS that apply to it, and `screensOf`
 * turns each row into an address and a viewer. A new file therefore joins the sweeps by itself,
 * and needs a row only if the defaults don't suit it.
 */
import { readdirSync } from 'node:fs';

/** Somebody with a `language` of their own also has the smallest phone: there the longer words must fit. */
export type Viewer = { email: string | null; onboardingSeen?: boolean; language?: string };
/** `address` is the path with the parameters that another screen would hand over. */
export type Screen = { name: string; route: string; path: string; address: string; viewer: Viewer };

/**
 * Every part is optional, so `{}` is a full opening: the driver, with onboarding seen, no query,
 * and SAMPLE1 in each bracket.
 */
type Opening = {
  /** A sample account, by what stands before the @, or null for somebody who is signed out. The driver if left out. */
  as?: string | null;
  /**
   * True if left out.
   */
  onboardingSeen?: boolean;
  /** For the brackets of the route, in their order. */
  id?: string | string[];
  /**
   * Without the question mark, which `screensOf` adds. It also goes into the screen's name when
   * the route has several rows.
   */
  query?: string;
};

/**
 * How the sweeps in the browser and on the phone's side open a screen, where the company driver may not see it or it
 * needs a record. Only the longest beginning that fits a route counts; if it has several rows, each is opened.
 */
const OPENINGS: [beginning: string, opening: Opening][] = [
  ['(auth)/', { as: null }],
  ['(auth)/no-access', { as: 'norole' }],
  ['(auth)/pending-approval', { as: 'pending' }],
  ['(auth)/select-company', { as: 'two' }],
  ['(auth)/verify-email', { as: 'unverified' }],
  ['(tabs)/activity', { as: 'driver' }],
  ['(tabs)/activity', { as: 'office' }],
  ['(tabs)/activity', { as: 'owner' }],
  ['(tabs)/activity', { as: 'boss' }],
  ['(tabs)/home', { as: 'driver' }],
  ['(tabs)/home', { as: 'owner' }],
  ['(tabs)/home', { as: 'boss' }],
  ['(tabs)/loads', { as: 'driver' }],
  ['(tabs)/loads', { as: 'office' }],
  ['academy/course/', { id: 'trucking-english' }],
  ['academy/lesson/', { id: '01JTRAINLESSON000000000EQ2' }],
  ['academy/lesson/', { id: '01JTRAINLESSON000000000RG1', query: 'restart=1' }],
  ['application/[section]', { id: 'personal' }],
  ['application/[section]', { id: 'licenses' }],
  ['application/[section]', { id: 'experience' }],
  ['application/onboarding/', { id: 'OB1' }],
  ['application/onboarding/section', { query: 'ulid=OB1&key=preferences' }],
  ['application/onboarding/section', { query: 'ulid=OB1&key=references' }],
  ['application/onboarding/submit', { query: 'ulid=OB1' }],
  ['application/onboarding/upload', { query: 'ulid=OB1&step=cdl' }],
  ['chats/', { id: 'CT3' }],
  ['chats/market/', { as: 'owner', id: 'DMC1' }],
  ['bank/', { as: 'driver' }],
  ['bank/', { as: 'owner' }],
  ['blocked', { as: 'owner' }],
  ['calculations/', { as: 'owner' }],
  ['calculations/[ulid]', { as: 'owner', id: 'CALC1' }],
  ['calculations/[ulid]', { as: 'owner', id: 'CALC3' }],
  ['calculator-settings', { as: 'owner' }],
  ['carriers/[ulid]', { id: '01JCN0RTH11NEFRE1GHTC0MPNY' }],
  ['carriers/[ulid]', { as: 'owner', id: 'CAR2' }],
  ['carriers/policy', { query: 'carrier=01JCN0RTH11NEFRE1GHTC0MPNY&policy=POL2&current=1' }],
  ['carriers/policy', { query: 'carrier=CAR2&policy=POL9&version=3&current=3' }],
  ['drug-tests', { as: 'driver' }],
  ['drug-tests', { as: 'owner' }],
  ['dvir/', { id: 'DV4' }],
  ['equipment/', { as: 'owner', id: 'ET1' }],
  ['equipment/[ulid]', { as: 'owner', id: 'ET1' }],
  ['equipment/[ulid]', { as: 'owner', id: 'ER1', query: 'type=trailer&section=depreciation' }],
  ['equipment/handover-new', { as: 'owner', query: 'equipable=ET1&equipableType=truck' }],
  ['equipment/index', { as: 'driver' }],
  ['equipment/index', { as: 'owner' }],
  ['equipment/cab', { as: 'owner', query: 'ulid=ET1&type=truck&unit=801' }],
  [
    'equipment/maintenance-new',
    { as: 'owner', query: 'equipable=ET1&equipableType=truck&service=tires&odometer=512340' },
  ],
  ['equipment/pti-new', { as: 'owner', query: 'equipable=ET1&equipableType=truck' }],
  ['equipment/service', { as: 'owner', query: 'ulid=ET1&type=truck&unit=801' }],
  ['equipment/service', { as: 'owner', query: 'ulid=ER1&type=trailer' }],
  ['expenses/new', { query: 'load=CL1' }],
  ['facilities/', { id: 'DF1' }],
  ['forum/post/', { id: 'FP1' }],
  ['forum/topic/', { id: 'safety' }],
  ['i/', { as: null, id: 'TRV00001' }],
  ['i/', { as: 'owner', id: 'TRV00001' }],
  ['jobs/[ulid]', { as: 'driver', id: 'DJ1' }],
  ['jobs/[ulid]', { as: 'boss', id: 'DJ3' }],
  ['jobs/apply', { query: 'ulid=DJ1' }],
  ['loads/', { id: 'CL1' }],
  ['loads/exception', { query: 'load=CL1&number=L-8000456221&stop=1' }],
  ['loads/photos', { query: 'loadUlid=CL1&loadNumber=L-8000456221&bucket=pickup' }],
  ['loads/ratecon-check', { query: 'load=CL6&doc=CD-RC1&loadNumber=L-8000456231' }],
  ['market/[ulid]', { id: 'DMK1' }],
  ['market/categories', {}],
  ['market/categories', { query: 'section=services&category=18' }],
  ['market/company/', { id: 'DCO3' }],
  ['market/favorites', {}],
  ['market/favorites', { query: 'tab=jobs' }],
  ['market/feed', { query: 'segment=products&layout=grid' }],
  ['market/feed', { query: 'segment=services&kind=service' }],
  ['market/feed', { query: 'segment=jobs' }],
  ['market/filters', { query: 'segment=products&category=2' }],
  ['market/filters', { query: 'segment=jobs' }],
  ['market/leads', { as: 'owner' }],
  ['market/my/', { as: 'owner' }],
  ['market/my/new', { as: 'owner' }],
  ['market/my/new', { as: 'owner', query: 'ulid=DML1' }],
  ['lumpers/', { as: 'driver', id: 'CE2' }],
  ['lumpers/', { as: 'owner', id: 'DE3' }],
  ['lumpers/new', { query: 'load=CL1' }],
  ['office/', { as: 'office' }],
  ['onboarding', { as: 'owner', onboardingSeen: false }],
  ['personal/', { as: 'owner', id: '5' }],
  ['personal/expense-new', { as: 'driver', query: 'kind=personal' }],
  ['personal/expense-new', { as: 'owner' }],
  ['personal/statement-new', { as: 'owner' }],
  ['personal/statement-new', { as: 'owner', query: 'inbox=1' }],
  ['ratecon/', { id: 'RC2' }],
  ['resume', { as: 'driver' }],
  ['resume', { as: 'owner' }],
  ['reviews', { query: 'type=broker&id=704118&name=Halden&mc=704118&contact=Tessa&phone=3125550117&ext=204' }],
  ['reviews', { query: 'type=place&id=dock-7&name=Dock' }],
  ['statements/', { id: 'DST1' }],
  ['tools/profit', { as: 'owner' }],
  ['upload', { query: 'loadUlid=CL1&loadNumber=L-8000456221' }],
  ['wallet/', { id: 'DW1' }],
  ['wallet/view', { query: 'ulid=DW1' }],
];

/** Files that only lead to another screen. */
const PASSAGES = ['index', 'personal-data', 'wallet/index'];

/**
 * Returns at least one opening for any route. Beginnings are compared as plain text, brackets
 * included, so a row for a folder also covers files added to that folder later. For
 * `equipment/[ulid]` both `equipment/` (10 characters) and `equipment/[ulid]` (16) fit; the longer
 * wins, and its two rows are returned in the order of the table.
 */
function openingsOf(route: string): Opening[] {
  const fitting = OPENINGS.filter(([beginning]) => route.startsWith(beginning));
  // Without this the route would get no screen at all and drop out of the sweeps unnoticed.
  if (fitting.length === 0) return [{}];
  const longest = Math.max(...fitting.map(([beginning]) => beginning.length));
  // Two beginnings of the same length that both fit one route must be the same text, so comparing
  // lengths is enough to keep the rows of a single beginning.
  return fitting.filter(([beginning]) => beginning.length === longest).map(([, opening]) => opening);
}

/**
 * Makes one screen for each opening of the route. `jobs/[ulid]` has two, which give `/jobs/DJ1`
 * for the driver and `/jobs/DJ3` for the boss.
 */
function screensOf(route: string): Screen[] {
  // Groups in round brackets and a closing `index` are no part of an address: `(tabs)/home`
  // becomes `home`, and `equipment/index` becomes `equipment`.
  const file = route.replace(/\([^/]+\)\/|(^|\/)index$/g, '');
  // Defaults replace only undefined, so `as: null` remains null and means signed out, while a row
  // without `as` gets the driver.
  return openingsOf(route).map(({ as = 'driver', onboardingSeen = true, id = [], query }, _, all) => {
    // `flat` makes a new array from one id or several. The `shift` below empties that copy and
    // leaves the row in OPENINGS as it was.
    const ids = [id].flat();
    // Each bracket takes the next id, from left to right. Once the ids run out SAMPLE1 fills the
    // rest, and ids beyond the last bracket are ignored.
    const path = `/${file.replace(/\[[^\]]+\]/g, () => ids.shift() ?? 'SAMPLE1')}`;
    // `path` stays free of the query because the sweep compares it with the page's pathname, which
    // has none.
    const address = query ? `${path}?${query}` : path;
    // Test titles are made from this name, and Playwright refuses two equal titles in one file. So
    // a route with several rows adds what tells them apart, as in `jobs/[ulid] as boss DJ3`. Two
    // rows with the same account, id and query would still clash.
    const name = all.length > 1 ? [route, 'as', as ?? 'nobody', id, query ?? []].flat().join(' ') : route;
    // A null `as` passes through as a null email, for which the visitor opens a page without a
    // stored session.
    return { name, route, path, address, viewer: { email: as && `${as}@tarvelo.example`, onboardingSeen } };
  });
}

/** Every screen of the app, found by its file. */
export const screens: Screen[] = readdirSync('src/screens', { recursive: true, encoding: 'utf8' })
  .filter((file) => file.endsWith('.tsx') && !/(^|\/)(_layout|\+[\w-]+)\.tsx$/.test(file))
  .map((file) => file.replace(/\.tsx$/, ''))
  .filter((route) => !PASSAGES.includes(route))
  .sort()
  .flatMap(screensOf);
