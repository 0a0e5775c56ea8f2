/*
 * Checks the texts and colors that sum up a unit's papers and its service plan, and the wording of
 * a date's distance from now. The real translations and colors are used, so a changed English text
 * breaks these cases too.
 */
import { t } from '@/i18n/i18n';
import { colors } from '@/kit';
import type { CabSlot } from '@/wallet/cab/records';
import type { ServiceItem } from '../service/records';
import { cabSubtitle, howLongAgo, serviceSubtitle } from './summaries';

const summary = { required_total: 4, required_ok: 4, missing: 0, expired: 0, expiring: 0 };
const missing: CabSlot = { type: 'insurance', required: true, status: 'missing' };
const expiring = (type: string, days_left: number): CabSlot => ({
  type,
  required: true,
  status: 'expiring',
  days_left,
});

// Expired wins even on a paper that isn't required, then comes a missing required one, ahead of
// any that expires. Of 12 and 5 days left the 5 is named, whatever the order of the slots.
test.each<[CabSlot[], string, string | undefined]>([
  [[missing, { type: 'registration', required: false, status: 'expired' }], 'Registration expired', colors.danger],
  [[expiring('registration', 3), missing], 'Missing: Insurance', colors.warning],
  [
    [expiring('insurance', 12), expiring('registration', 5)],
    '4 of 4 required papers · Registration in 5 days',
    undefined,
  ],
  [[{ ...missing, required: false }], '4 of 4 required papers', undefined],
])('the papers’ tile names the worst news (%#)', (slots, text, color) => {
  expect(cabSubtitle({ slots, summary }, t)).toEqual({ text, color });
});

const unknown = { service_type: 'tires', status: 'unknown' };

test.each([
  [[], { text: 'No services in the plan yet.' }],
  [[unknown], { text: 'Set the last service to start reminders' }],
  [
    [unknown, { service_type: 'oil_change', status: 'due_soon', miles_left: 660 }],
    { text: 'Oil change · 660 mi left', color: colors.warning },
  ],
])('the plan’s tile names the first service that is known (%#)', (items, subtitle) => {
  expect(serviceSubtitle(items as ServiceItem[], t, 'en')).toEqual(subtitle);
});

// 28 February lies exactly 7 days back, where the wording turns into a date. The entry with a time
// skips the day count: 20:30 to 23:30 is 3 hours.
test.each([
  ['2026-03-07', 'today'],
  ['2026-03-06', 'yesterday'],
  ['2026-03-08', 'tomorrow'],
  ['2026-02-28', 'Feb 28, 2026'],
  ['2026-03-07T20:30', '3 hours ago'],
])('late on 7 March, %s is %s', (date, text) => {
  expect(howLongAgo(date, 'en', new Date(2026, 2, 7, 23, 30).getTime())).toBe(text);
});
