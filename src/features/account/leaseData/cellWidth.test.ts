/*
 * Checks which fields take half a line, by key, by type and by the `wide` flag.
 */
import { isShortField } from './cellWidth';

// 'plate' must match as a whole, so 'plates' stays full, and `wide` overrides even a short type
// such as a date.
test.each([
  ['cdl_expires', 'text', false, true],
  ['plate', 'text', false, true],
  ['unit_number', 'text', false, true],
  ['plates', 'text', false, false],
  ['vin', 'text', false, false],
  ['since', 'date', false, true],
  ['since', 'date', true, false],
])('%s, a %s, wide %s: half a line %s', (key, type, wide, isShort) => {
  expect(isShortField({ key, type, wide, label: '', value: null })).toBe(isShort);
});
