/*
 * Tests the schema form through small schemas, together with the helpers that decide visibility,
 * mask months, toggle endorsements and make numbers plain. Drawn forms run inside `Form`, which
 * holds the values as a screen would and copies every change into an object the test can read. The
 * last test guards the memoized rows and fields against needless redrawing.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { useState } from 'react';
import { inCache } from '@/features/market/market.testing';
import { SchemaForm } from './SchemaForm';
import { isShown, maskMonth, type Schema, type SchemaField, toggleEndorsement, type Values } from './schema';
import { withPlainNumbers } from './unreadable';

const field = (key: string, type = 'text', more = {}): SchemaField => ({ key, type, label: key, ...more });
const STATES = { TX: 'Texas' };

function Form({ schema, held }: { schema: Partial<Schema>; held: { values: Values } }) {
  const [values, setValues] = useState(held.values);
  // `Object.assign` changes `held` in place and returns it, so the state and the test's object get
  // the same new values.
  const change = (next: Values) => setValues(Object.assign(held, { values: next }).values);
  return <SchemaForm {...schema} values={values} onChange={change} states={STATES} />;
}

/** Gives what the form's screen holds. */
function showForm(schema: Partial<Schema>, values: Values) {
  // This same object is returned, so a test that reads it after a press sees the latest values.
  const held = { values };
  render(<Form schema={schema} held={held} />, inCache());
  return held;
}

// Values are compared strictly: "true" is not true, and "1" is not in [1]. A condition that isn't
// a full pair hides nothing.
test.each([
  [['a', true], true, true],
  [['a', true], 'true', false],
  [['a', ['x', 'y']], 'y', true],
  [['a', [1]], '1', false],
  [['a'], false, true],
  ['a', false, true],
])('show_if %j with the value %j shows the field: %s', (show_if, a, shown) => {
  expect(isShown(field('b', 'text', { show_if }), { a })).toBe(shown);
});

test('months are masked and endorsements keep their order', () => {
  // Only digits count, six at most: "2021-037" is cut to "2021-03", and "May 21" leaves "21".
  expect(['2021', '20210', '2021-037', 'May 21'].map(maskMonth)).toEqual(['2021', '2021-0', '2021-03', '21']);
  // Letters keep the order in which they are stored, and a new one goes to the end. The small "h"
  // and the "x" are not taken as endorsements.
  expect(toggleEndorsement('h,N/x', 'T')).toBe('N, T');
  expect(toggleEndorsement('T; H N', 'H')).toBe('T, N');
});

test('typed numbers go out as plain ones, in rows too, and what is none as it was typed', () => {
  const fields = ['count', 'money', 'percent', 'text'].map((type) => ({ key: type, label: type, type }));
  const schema = { fields, groups: [{ key: 'rows', title: 'Row', fields }] };
  // Dots group thousands and the comma marks decimals in these samples. The "1.400" of type text
  // must come through untouched.
  const typed = { count: '900.000', money: '$1.400,5', percent: '12,5', text: '1.400' };
  const plain = { count: '900000', money: '1400.5', percent: '12.5', text: '1.400' };
  const rows = (...list: Values[]) => ({ rows: list });
  expect(withPlainNumbers(schema, { ...typed, ...rows(typed, { count: 'many', money: 5 }) })).toEqual({
    ...plain,
    ...rows(plain, { count: 'many', money: 5 }),
  });
});

test('a hidden field keeps its value, and a number finds its option', () => {
  const options = [{ value: 2, label: 'Two' }];
  const fields = [
    field('ask', 'bool'),
    field('why', 'text', { show_if: ['ask', true] }),
    field('n', 'select', { options }),
  ];
  // `n` is a number while the select works with texts; it must show "Two" and still be held as 2.
  const held = showForm({ fields }, { ask: true, why: 'Fog', n: 2 });
  screen.getByText('Two');
  fireEvent.press(screen.getByTestId('field-ask-no'));
  expect(screen.queryByTestId('field-why')).toBeNull();
  expect(held.values).toEqual({ ask: false, why: 'Fog', n: 2 });
});

test('rows stay between the least and the most', () => {
  // With one row and a minimum of 1 there is nothing to remove. Adding a second reaches the
  // maximum, so the add button goes; removing the first then leaves the new, empty row.
  const held = showForm({ groups: [{ key: 'g', title: 'Stop', fields: [], min: 1, max: 2 }] }, { g: [{ n: 1 }] });
  expect(screen.queryByTestId('group-g-remove-0')).toBeNull();
  fireEvent.press(screen.getByText('Add Stop'));
  expect(screen.queryByText('Add Stop')).toBeNull();
  fireEvent.press(screen.getByTestId('group-g-remove-0'));
  expect(held.values).toEqual({ g: [{}] });
});

test('a keystroke draws no other input again', () => {
  const groups = [{ key: 'g', title: 'Stop', fields: [field('city'), field('zip')] }];
  // Each row needs an object of its own, as rows are told apart by id.
  showForm({ groups }, { g: Array.from({ length: 20 }, () => ({})) });
  // An input that isn't drawn again keeps the very same props object, so comparing by identity
  // finds the redrawn ones.
  const drawn = () => screen.getAllByTestId(/^field-/).map(({ props }) => props);
  const before = drawn();
  fireEvent(screen.getAllByTestId('field-city')[7] ?? screen.root, 'changeText', 'G');
  // Of the 40 inputs only the eighth city may differ, now holding "G".
  expect(drawn().filter((props, index) => props !== before[index])).toMatchObject([{ value: 'G' }]);
});
