/*
 * Checks how a service's remaining miles and days, due point and interval are worded, how the
 * meter is drawn, and which services may still be added. Most cases are tables that build an item
 * with serviceItem and compare the finished English text; one test switches to Russian for its
 * plural forms.
 */
import { render, screen } from '@testing-library/react-native';
import { i18n, t } from '@/i18n/i18n';
import { leftText, overdueText } from '../companyTruck/leftText';
import { dueLine, duePoint, intervalLine, shortDue } from './dueTexts';
import { serviceItem } from './items.testing';
import { addOptions } from './records';
import { ServiceMeter } from './ServiceMeter';

// The three texts belong to shortDue, dueLine and leftText, in that order. The rows with 0 fix the
// border: nothing left is not yet overdue, and only leftText words 0 days as "today".
test.each([
  [660, 100, '660 mi left', '660 mi left · 100 days left', 'in 660 mi · in 100 days'],
  [-1340, -5, '1,340 mi overdue', '1,340 mi overdue · 5 days overdue', 'by 1,340 mi · by 5 days'],
  [0, 1, '0 mi left', '0 mi left · 1 day left', 'in 0 mi · in 1 day'],
  [null, 0, '0 days left', '0 days left', 'today'],
  [null, -1, '1 day overdue', '1 day overdue', 'by 1 day'],
  [null, null, '—', '', ''],
])('%s miles and %s days left are worded short, in full and for a company truck', (miles_left, days_left, ...texts) => {
  const item = serviceItem({ miles_left, days_left });
  expect([shortDue, dueLine, leftText].map((word) => word(item, t, 'en'))).toEqual(texts);
});

// As soon as one number is negative, only the negative ones are named. In the last row neither is,
// so the text falls back to what is left.
test.each([
  [-1340, -5, 'Overdue: by 1,340 mi · by 5 days'],
  [660, -5, 'Overdue: by 5 days'],
  [-1340, 100, 'Overdue: by 1,340 mi'],
  [660, null, 'Overdue: in 660 mi'],
])('an overdue service with %s miles and %s days left names what has run out', (miles_left, days_left, text) => {
  expect(overdueText(serviceItem({ miles_left, days_left }), t, 'en')).toBe(text);
});

test('an interval of days alone agrees with its number in Russian', async () => {
  await i18n.changeLanguage('ru');
  const lines = [21, 30].map((interval_days) =>
    intervalLine(serviceItem({ interval_miles: null, interval_days }), t, 'ru'),
  );
  // The language is shared by all tests here, so it is set back before the expectation, which
  // could fail and leave Russian on for the rest.
  await i18n.changeLanguage('en');
  expect(lines).toEqual(['Раз в 21 день', 'Каждые 30 дней']);
});

test('a service that was never done asks for its starting point, whatever else it holds', () => {
  expect(dueLine(serviceItem({ status: 'unknown', miles_left: 5 }), t, 'en')).toBe('Set when it was last done');
});

// The first column serves as both the interval and the next due odometer. With nothing known the
// due point is null, but the interval is an empty string.
test.each([
  [15000, 180, '2025-06-05', 'Due at 15,000 mi · Jun 5, 2025', 'Every 15,000 mi or 180 days'],
  [null, 365, '2025-06-05', 'Due at Jun 5, 2025', 'Every 365 days'],
  [null, null, null, null, ''],
])('due point and interval of %s miles and %s days', (miles, interval_days, next_due_on, point, interval) => {
  const item = serviceItem({ interval_miles: miles, next_due_odometer: miles, interval_days, next_due_on });
  expect([duePoint(item, t, 'en'), intervalLine(item, t, 'en')]).toEqual([point, interval]);
});

// Covers the cap at 100, the sliver at 0, and the two cases without a bar: no progress, and an
// unknown status even with progress 0.5.
test.each([
  [1.054, 'overdue', { now: 100, width: '100%' }],
  [0, 'ok', { now: 0, width: '4%' }],
  [null, 'ok', null],
  [0.5, 'unknown', null],
] as const)('the bar at %s, %s', (progress, status, expected) => {
  render(<ServiceMeter item={serviceItem({ progress, status })} testID="meter" />);
  if (!expected) return expect(screen.toJSON()).toBeNull();
  const meter = screen.getByTestId('meter');
  expect(meter).toHaveAccessibilityValue({ now: expected.now });
  // The fill has no testID of its own; it is the last element of the track's type.
  expect(meter.findAllByType(meter.type).at(-1)).toHaveStyle({ width: expected.width });
});

test('a trailer is offered no engine service, and nobody one that is planned', () => {
  expect(addOptions('trailer', [{ service_type: 'tires' }])).toEqual([
    'brakes',
    'grease',
    'alignment',
    'dot_inspection',
  ]);
});
