import { expect } from '@playwright/test';
import { parametersOf } from './support/parameters';
import { openLink } from './support/phone';
import { type Screen, screens } from './support/screens';
import { test as journey } from './support/test';
import { test } from './support/visitor';

/** A word and a number, since a screen may take only one of them. No sample record is called so. */
const HARMLESS = ['HARMLESS', '424242'];

/**
 * Values as a link spells them; several stand for a parameter that is there several times. The router decodes twice,
 * and only so do dots reach a screen: plain ones are resolved as a part of the link's own path.
 */
const HOSTILE: Record<string, string[]> = {
  '..': ['%252E%252E'],
  '.': ['%252E'],
  '%2F': ['..%2F..%2Fsmuggled%25252F'],
  '//host': ['%2F%2Fevil.example%2Fx'],
  'javascript:': ['javascript:console.error(1)'],
  'an emoji': ['🚚'],
  '5,000 characters': ['9'.repeat(5000)],
  'a query of its own': [encodeURIComponent('x?smuggled=1&smuggled=1#')],
  'a broken percent sign': ['%E0%A4%A'],
  constructor: ['constructor'],
  // Written plainly, this key would set the object's prototype.
  ['__proto__']: ['__proto__'],
  twice: ['x', '..%2Fy'],
};

/** On a screen with more parameters than this, those that its usual address doesn't have are tried all at once. */
const MOST_ALONE = 8;

/**
 * The app's own files, the sample pictures and the truck's papers, which the wallet fetches last, one by one: which of
 * them are fetched depends on what the screen shows, and for how long.
 */
const FILES = /^\/(_expo\/|assets\/|files\/|avatars\/|favicon\.ico$|api\/v1\/personal\/documents\/CB\d\/file$)/;

/** The one thing that a screen fetches from elsewhere, whenever its map is ready. */
const MAP_LIBRARY = /^https:\/\/unpkg\.com\/maplibre-gl@[\d.]+\/dist\/maplibre-gl\.(js|css)$/;

const queryOf = ({ address }: Screen) => new URLSearchParams(address.split('?')[1]);

/** One parameter at a time, while the others lead to a real record. */
function turnsOf(screen: Screen): string[][] {
  const names = parametersOf(screen.route);
  const together = names.length > MOST_ALONE ? names.filter((name) => !queryOf(screen).has(name)) : [];
  const alone = names.filter((name) => !together.includes(name)).map((name) => [name]);
  return together.length > 0 ? [...alone, together] : alone;
}

function addressWith(screen: Screen, names: string[], values: string[]): string {
  const path = screen.path.split('/');
  const folders = `/${screen.route}`.split('/').filter((folder) => !folder.startsWith('('));
  const pairs = [...queryOf(screen)].filter(([name]) => !names.includes(name)).map((pair) => pair.join('='));
  for (const name of names) {
    const place = folders.findIndex((folder) => folder === `[${name}]` || folder === `[...${name}]`);
    const [first = '', ...more] = values;
    if (place >= 0) path[place] = first;
    pairs.push(...(place >= 0 ? more : values).map((value) => `${name}=${value}`));
  }
  return [path.join('/'), pairs.join('&')].filter(Boolean).join('?');
}

const segmentsOf = (url: URL) => [url.origin, ...url.pathname.split('/')];

/** Whether two requests have the same origin and path. For the harmless value any other may stand, but not none. */
function hasShape(request: URL, harmless: URL): boolean {
  const [segments, shape] = [segmentsOf(request), segmentsOf(harmless)];
  const fits = (segment: string, index: number) =>
    HARMLESS.includes(segment.toUpperCase()) ? segments[index] !== '' : segments[index] === segment;
  return segments.length === shape.length && shape.every(fits);
}

test.use({ trace: 'off' });

for (const screen of screens) {
  const turns = turnsOf(screen);
  if (turns.length === 0) continue;

  test(`${screen.name}, with hostile parameters`, async ({ visitor }) => {
    test.setTimeout(90_000 * turns.length);
    const open = (address: string) => visitor.visit({ ...screen, address }, 'good answers');

    // A new start with nothing cached, and time for what the app does by itself: every harmless request is seen.
    await visitor.leave();
    const { page, requests } = await open(screen.address);
    await page.clock.fastForward('10:00');
    const addresses = turns.flatMap((names) => HARMLESS.map((value) => addressWith(screen, names, [value])));
    for (const address of [...addresses, screen.address]) {
      requests.push(...(await open(address)).requests);
      await page.clock.fastForward('00:05');
    }
    const harmless = requests.map((request) => new URL(request));
    const { origin } = new URL(page.url());
    const isInside = (url: URL) =>
      ['blob:', 'data:'].includes(url.protocol) ||
      MAP_LIBRARY.test(url.href) ||
      (url.origin === origin &&
        !url.searchParams.has('smuggled') &&
        (FILES.test(url.pathname) || harmless.some((shape) => hasShape(url, shape))));

    for (const names of turns) {
      for (const [kind, values] of Object.entries(HOSTILE)) {
        const { view, errors, requests } = await open(addressWith(screen, names, values));
        const outside = requests.filter((request) => !isInside(new URL(request))).map((url) => url.slice(0, 200));
        // On another screen the value would not have been tried at all.
        const stayed = view.path.startsWith(
          screen.route.includes('[') ? screen.path.replace(/[^/]+$/, '') : screen.path,
        );
        expect
          .soft({ outside, errors, blank: view.blank, waiting: view.waiting, stayed }, `${names} with ${kind}`)
          .toEqual({ outside: [], errors: [], blank: false, waiting: false, stayed: true });
      }
    }
  });
}

/** Where a notification's link leads, and what is to be seen there. */
const LINKS: [link: string, path: string, shown: string][] = [
  ['home?%73tate=x', '/home', 'home-schedule'],
  ['market/x/../../home?state=x', '/home', 'home-schedule'],
  ['_sitemap', '/_sitemap', 'not-found'],
  ['reviews?type=broker&name=Halden&phone=5550100', '/reviews?type=broker&name=Halden', 'review-summary'],
];

journey('a link from outside opens a screen, and puts no phone number on it', async ({ page, openAs }) => {
  await openAs('driver@tarvelo.example', '/queue');
  await page.getByRole('heading').first().waitFor();
  for (const [link, path, shown] of LINKS) {
    await openLink(page, '/queue');
    await expect(page).toHaveURL('/queue');
    await page.evaluate((to) => window.tarvelo?.tapNotification?.({ data: { link: to } }), `tarvelo://${link}`);
    await expect(page).toHaveURL(path);
    await expect(page.getByTestId(shown).filter({ visible: true })).toBeVisible();
  }

  const broker = '/reviews?type=broker&name=Halden';
  await page.goto(`${broker}&phone=5550100`);
  await expect(page).toHaveURL(broker);
  await expect(page.getByTestId('review-summary')).toBeVisible();
  await expect(page.getByTestId('broker-contacts')).toHaveCount(0);
});
