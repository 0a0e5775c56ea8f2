/*
 * Tests the map's script twice: alone on a bare page against a recording proxy, and inside the
 * app's iframe. In the first test, calls on the library and on `fetch` land in `calls`, and
 * `given(name)` reads their arguments back, so nothing is really drawn or requested. The second
 * test opens the app and looks at the frame's origin and address.
 */
import { MAP_SCRIPT } from '@/features/loads/map/mapScript';
import { expect, test } from './support/test';

const ROAD = Array.from({ length: 130 }, (_, index) => [index / 10, 0]);

/** Stands in for the map library, which comes from elsewhere: takes whatever is asked of it, and notes it. */
const LIBRARY = `
  const calls = [];
  const part = (name) => new Proxy(function () {}, {
    get: (_, member) => part(member),
    apply: (_, self, given) => calls.push([name, given]) && part(name),
    construct: (_, given) => calls.push([name, given]) && part(name),
  });
  window.maplibregl = part('library');
  const given = (name) => calls.filter(([called]) => called === name).map(([, values]) => values);
  window.fetch = async (address) => {
    calls.push(['fetch', [address]]);
    return Response.json({ routes: [{ geometry: { coordinates: ${JSON.stringify(ROAD)} } }] });
  };`;

test('the map names the ends of the way, numbers the stops between, and draws the road in steps', async ({ page }) => {
  const points = [
    { lat: 1, lng: 2, label: '<img src=x onerror=alert(1)>', sub: 'Reno, NV' },
    { lat: 3, lng: 4, label: 'Between', sub: null },
    { lat: 5, lng: 6, label: 'Dock & 7', sub: null },
  ];
  const settings = { points, texts: {}, styleUrl: '', routingUrl: 'https://roads.test', colors: {} };
  await page.setContent('<div id="map"></div>');
  await page.addScriptTag({ content: `${LIBRARY} (${MAP_SCRIPT})(${JSON.stringify(settings)});` });
  // The first and last points show their labels, with markup escaped, while the middle one, at
  // index 1, shows the number 2.
  expect(await page.evaluate(`given('Marker').map(([{ element }]) => element.innerHTML)`)).toEqual([
    '<div class="label">&lt;img src=x onerror=alert(1)&gt;<div class="sub">Reno, NV</div></div>',
    '2',
    '<div class="label">Dock &amp; 7</div>',
  ]);

  // The proxy fires no events, so the test itself calls the handler, which is the second argument
  // of the first `on`.
  await page.evaluate(`given('on')[0][1]()`);
  const lengths = `given('setData').map(([{ geometry }]) => geometry.coordinates.length)`;
  await expect.poll(() => page.evaluate(`${lengths}.at(-1)`)).toBe(ROAD.length);
  // The first draw has as many coordinates as there are points, 3. Then the line grows by 2, 4, 6
  // up to 130, and the poll above has waited for that end.
  expect(await page.evaluate(`${lengths}.slice(0, 4)`)).toEqual([3, 2, 4, 6]);
  expect(await page.evaluate(`given('fetch')`)).toEqual([
    ['https://roads.test/route/v1/driving/2,1;4,3;6,5?overview=full&geometries=geojson'],
  ]);
});

test('the map’s page has no part in the app, and stays', async ({ page, openAs }) => {
  await openAs('driver@tarvelo.example', '/loads/CL1');
  const map = page.frameLocator('iframe').getByText('Map unavailable offline');
  await expect(map).toBeVisible();
  const frame = page.frames().find((candidate) => candidate !== page.mainFrame());
  // An opaque origin reads as the string 'null', which keeps the app's storage and DOM out of the
  // frame's reach.
  expect(await frame?.evaluate(() => origin)).toBe('null');
  await frame?.evaluate(() => location.assign('/queue'));
  await expect.poll(() => page.frames().at(-1)?.url()).toBe('about:srcdoc');
  await expect(map).toBeVisible();
});
