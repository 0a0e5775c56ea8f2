/*
 * Checks how typed amounts turn into stored whole numbers and back, and that the row hands on a
 * complete cost whenever one field changes.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { CostRow } from './CostRow';
import { amountToInput, inputToAmount } from './costAmount';
import type { Cost } from './costRecords';

// Percent is kept in hundredths, so 3.5 becomes 350, and dollars in cents, so 1,850 becomes
// 185000. Blank text means 0, while null marks text that is refused.
test.each([
  ['3.5 %', 'gross_bps', 350],
  ['-1', 'gross_bps', null],
  ['12.3456', 'fixed_cents', null],
  ['1,850', 'fixed_cents', 185000],
  ['  ', 'per_mile_cents', 0],
] as const)('"%s" as %s is %s', (text, measure, amount) => {
  expect(inputToAmount(text, measure)).toBe(amount);
});

// Zero is written as an empty field.
test.each([
  [0, 'fixed_cents', ''],
  [300, 'gross_bps', '3'],
  [8, 'per_mile_cents', '0.08'],
] as const)('%i in %s is written "%s"', (amount, measure, text) => {
  expect(amountToInput(amount, measure)).toBe(text);
});

/**
 * `measure` and `active` are left out on purpose of the type: the row has to fill in its defaults,
 * which the calls below expect.
 */
const loan: Cost = {
  ulid: 'EC1',
  category: 'truck_payment',
  label: null,
  amount: 185000,
  frequency: 'monthly',
  equipable: { type: 'truck', ulid: 'ET1' },
  weekly_cents: 42692,
  monthly_cents: 185000,
};

test('one field changes, the others go along; an amount that can’t be read is not sent', () => {
  const onPatch = jest.fn();
  render(<CostRow cost={loan} onPatch={onPatch} onDelete={() => {}} />);
  const enter = (text: string) => {
    // Matches any field that isn't empty; the amount is the only text field in the row.
    const field = screen.getByDisplayValue(/./);
    fireEvent.changeText(field, text);
    // The amount is handed on when the field loses focus, not while typing.
    fireEvent(field, 'blur');
  };
  enter('a lot');
  screen.getByText('Enter a valid amount.');
  expect(onPatch).not.toHaveBeenCalled();
  enter('1900');
  fireEvent.press(screen.getByText('wk'));
  const whole = {
    category: 'truck_payment',
    measure: 'fixed_cents',
    active: true,
    equipable_type: 'truck',
    equipable: 'ET1',
  };
  // The second call carries 185000 again because the `cost` prop was never replaced: the row
  // builds on what it is given, not on its own last patch.
  expect(onPatch.mock.calls).toMatchObject([
    [{ ...whole, amount: 190000, frequency: 'monthly' }],
    [{ ...whole, amount: 185000, frequency: 'weekly' }],
  ]);
});
