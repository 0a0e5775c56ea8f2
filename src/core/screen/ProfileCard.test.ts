/*
 * Covers the ends of a name, a single word and no name.
 */
import { firstAndLastInitial } from './ProfileCard';

test.each([
  ['Dana Rivers', 'DR'],
  ['  ana maría de la cruz ', 'AC'],
  ['Cher', 'C'],
  ['', '?'],
])('the initials of "%s" are %s', (name, initials) => {
  expect(firstAndLastInitial(name)).toBe(initials);
});
