import { readdirSync, readFileSync } from 'node:fs';
import { Slot } from 'expo-router';
import { renderRouter } from 'expo-router/testing-library';
import { MENU_ENTRIES } from '@/core/menu/menuEntries';
import { linkFromData } from '@/core/push/notificationRoutes';
import { ROUTED_TYPES } from '@/core/push/typeTable';
import { FULL_SCREEN, SHEETS } from '@/core/shell/presentation';

const routes = readdirSync('src/screens', { recursive: true, encoding: 'utf8' })
  .filter((file) => file.endsWith('.tsx'))
  .map((file) => file.replace(/\.tsx$/, ''));

/** The app's own files with nothing in them: the router picks by their names, and the sweeps draw them. */
const emptyScreens = Object.fromEntries(routes.map((route) => [route, route.endsWith('_layout') ? Slot : () => null]));

/** The file that the router opens for an address, and the parameters that it hands to it. */
function open(address: string) {
  const app = renderRouter(emptyScreens, { initialUrl: address });
  const segments = app.getSegments().join('/');
  const route = routes.find((name) => name === segments || name === `${segments}/index`);
  const params = app.getSearchParams();
  app.unmount();
  return { route, params };
}

function paramsReadBy(route: string): string[] {
  const source = readFileSync(`src/screens/${route}.tsx`, 'utf8');
  return /useTextParams\(([^)]*)\)/.exec(source)?.[1]?.match(/\w+/g) ?? [];
}

/** `ids` are the records that the address names. */
function expectScreen(address: string, ids: string[] = []) {
  const { route = '[...missing]', params } = open(address);
  expect([address, route]).not.toEqual([address, '[...missing]']);
  expect(paramsReadBy(route)).toEqual(expect.arrayContaining(Object.keys(params)));
  // Without a file of its own "/market/leads" would still open: as the listing called "leads".
  const inBrackets = route.match(/(?<=\[)\w+/g) ?? [];
  expect(ids).toEqual(expect.arrayContaining(inBrackets.map((name) => params[name])));
  expect(Object.values(params)).toEqual(expect.arrayContaining(ids));
}

afterEach(() => jest.useRealTimers());

test('notifications of 44 types lead somewhere', () => expect(ROUTED_TYPES).toHaveLength(44));

test.each(ROUTED_TYPES)('a notification of the type %s opens a screen that reads what it is given', (type) => {
  const about = { ulid: 'RECORD1', equipable_ulid: 'UNIT1', equipable_type: 'trailer' };
  const addresses = new Set([linkFromData({ type, ...about }) ?? '/nowhere', linkFromData({ type })]);
  for (const address of addresses) {
    if (address) expectScreen(address, address.match(/RECORD1|UNIT1/g) ?? []);
  }
});

test.each(Object.keys(MENU_ENTRIES).filter((entry) => entry.startsWith('/')))(
  'the account menu’s %s is a screen',
  (address) => expectScreen(address),
);

test('whatever opens over other screens is a screen', () => {
  expect(routes).toEqual(expect.arrayContaining([...FULL_SCREEN, ...SHEETS]));
});
