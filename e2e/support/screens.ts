import { readdirSync } from 'node:fs';

export type Viewer = { email: string | null; onboardingSeen?: boolean };
/** `address` is the path with the parameters that another screen would hand over. */
export type Screen = { route: string; path: string; address: string; viewer: Viewer };

const DRIVER: Viewer = { email: 'driver@tarvelo.example' };

/** Who gets to see the screens that the company driver is moved away from. The first beginning that fits counts. */
const VIEWERS: [beginning: string, viewer: Viewer][] = [
  ['(auth)/verify-email', { email: 'unverified@tarvelo.example' }],
  ['(auth)/pending-approval', { email: 'pending@tarvelo.example' }],
  ['(auth)/select-company', { email: 'two@tarvelo.example' }],
  ['(auth)/no-access', { email: 'norole@tarvelo.example' }],
  ['(auth)/', { email: null }],
  ['onboarding', { email: 'owner@tarvelo.example', onboardingSeen: false }],
  ['office/', { email: 'office@tarvelo.example' }],
  ['equipment/', { email: 'owner@tarvelo.example' }],
];

/** Values for the brackets of a route, by its beginning, where the sample records don't answer to any id. */
const VALUES: [beginning: string, value: string][] = [
  ['academy/course/', 'trucking-english'],
  ['academy/lesson/', '01JTRAINLESSON000000000EQ2'],
  ['carriers/', 'CAR1'],
  ['equipment/', 'ET1'],
  ['loads/', 'CL1'],
  ['ratecon/', 'RC2'],
  ['wallet/', 'DW1'],
];

/** Parameters without which a screen has nothing to show. */
const PARAMETERS: [beginning: string, parameters: string][] = [
  ['equipment/cab', 'ulid=ET1&type=truck&unit=801'],
  ['loads/exception', 'load=CL1&number=L-8000456221&stop=1'],
  ['loads/photos', 'loadUlid=CL1&loadNumber=L-8000456221&bucket=pickup'],
  ['loads/ratecon-check', 'load=CL6&doc=CD-RC1&loadNumber=L-8000456231'],
  ['upload', 'loadUlid=CL1&loadNumber=L-8000456221'],
  ['wallet/view', 'ulid=DW1'],
];

const findFor = <Value>(rows: [string, Value][], route: string) =>
  rows.find(([beginning]) => route.startsWith(beginning))?.[1];

function screenOf(route: string): Screen {
  const file = route.replace(/\([^/]+\)\/|(^|\/)index$/g, '');
  const path = `/${file.replace(/\[[^\]]+\]/g, findFor(VALUES, route) ?? 'SAMPLE1')}`;
  const parameters = findFor(PARAMETERS, route);
  const address = parameters ? `${path}?${parameters}` : path;
  return { route, path, address, viewer: findFor(VIEWERS, route) ?? DRIVER };
}

/** Files that only lead to another screen. */
const PASSAGES = ['index', 'personal-data', 'wallet/index'];

/** Every screen of the app, found by its file. */
export const screens: Screen[] = readdirSync('src/screens', { recursive: true, encoding: 'utf8' })
  .filter((file) => file.endsWith('.tsx') && !/(^|\/)(_layout|\+[\w-]+)\.tsx$/.test(file))
  .map((file) => file.replace(/\.tsx$/, ''))
  .filter((route) => !PASSAGES.includes(route))
  .sort()
  .map(screenOf);
