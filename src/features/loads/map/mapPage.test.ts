/*
 * Checks that place names stay plain data in the map's page, and that `routePoints` drops stops
 * without two finite coordinates.
 */
import type { LoadStop } from '../records';
import { mapPage } from './mapPage';
import { routePoints } from './routePoints';

test('no name of a place can end the page’s script', () => {
  const page = (location_name: string) =>
    mapPage(routePoints([{ latitude: 39.5, longitude: -119.8, location_name }]), { unavailable: '', recenter: '' });
  // Counts opening, closing and `<!` tags: the awkward name must add none compared with "Dock 7".
  const tags = (html: string) => html.match(/<[/!a-z]/g)?.length;
  expect(page('</script><script>alert(1)</script><!--')).toContain('alert(1)');
  expect(tags(page('</script><script>alert(1)</script><!--'))).toBe(tags(page('Dock 7')));
});

test('only stops with a whole position are on the map', () => {
  // The cast lets wrong types in. Zero is a position; the text "1" isn't.
  const at = (latitude: unknown, longitude: unknown) => ({ latitude, longitude, city: 'Reno' }) as LoadStop;
  const stops = [at(0, 0), at(null, 1), at(1, undefined), at(Number.NaN, 1), at('1', 1)];
  expect(routePoints(stops)).toEqual([{ lat: 0, lng: 0, label: '', sub: 'Reno' }]);
});
