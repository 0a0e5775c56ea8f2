/*
 * Checks how stored phone numbers are shown, how typed ones are masked, and which phone numbers
 * and e-mail addresses count as whole.
 */
import { formatPhone, isEmail, isFullUsPhone, maskUsPhone } from './contacts';

// Ten digits after a plus sign are not taken for a US number: "+4712345678" is cut into threes
// instead.
test.each([
  [null, ''],
  ['+', '+'],
  ['none', ''],
  ['512.555.0134', '(512) 555-0134'],
  ['+4712345678', '+471 234 567 8'],
  ['1-512-555-0134', '+1 (512) 555-0134'],
  ['+380501234567', '+380 501 234 567'],
  ['5550134', '555 013 4'],
])('the phone number %j shows as %j', (stored, shown) => {
  expect(formatPhone(stored)).toBe(shown);
});

// Only a leading 1 is dropped from eleven digits; any other number loses its last digit.
test.each([
  ['', ''],
  ['512', '(512'],
  ['5125', '(512) 5'],
  ['512555', '(512) 555'],
  ['5125550', '(512) 555-0'],
  ['+1 512 555 0134', '(512) 555-0134'],
  ['25125550134', '(251) 255-5013'],
])('the typed phone number %j is masked as %j', (typed, shown) => {
  expect(maskUsPhone(typed)).toBe(shown);
});

test('a whole US phone number', () => {
  expect(['(512) 555-0134', '+1 512 555 0134', '(512) 555-013', '25125550134'].map(isFullUsPhone)).toEqual([
    true,
    true,
    false,
    false,
  ]);
});

test('e-mail addresses', () => {
  const good = ['a@b.co', ' driver@mail.example.com ', 'first.last+x@b.info'];
  const bad = ['', 'a@b', 'a@b.c', '@b.co', 'a b@c.co', 'a@b@c.co', 'a@b .co'];
  expect(good.filter(isEmail)).toEqual(good);
  expect(bad.filter(isEmail)).toEqual([]);
});
