/*
 * Holds the three pickers against each other, as they take the same props but differ in two cases:
 * a press on what is already selected, and a value that none of the options has.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { FrequencyChips } from './FrequencyChips';
import { MeasureSwitcher } from './MeasureSwitcher';
import { SegmentedControl } from './SegmentedControl';

const options = [
  { value: 'week', label: 'Week' },
  { value: 'month', label: 'Month' },
];
const selected = (role: string) => screen.queryAllByRole(role, { selected: true }).length;

test.each([
  ['chips', FrequencyChips],
  ['measures', MeasureSwitcher],
])('%s: every press is handed on, and an unknown value selects nothing', (_name, Picker) => {
  // The mock doesn't pass a new value back, so "week" stays selected through both presses.
  const onChange = jest.fn();
  const { rerender } = render(<Picker options={options} value="week" onChange={onChange} />);
  fireEvent.press(screen.getByRole('button', { name: 'Week', selected: true }));
  fireEvent.press(screen.getByRole('button', { name: 'Month', selected: false }));
  expect(onChange.mock.calls.flat()).toEqual(['week', 'month']);
  rerender(<Picker options={options} value="year" onChange={onChange} />);
  expect(selected('button')).toBe(0);
});

// "Week" is selected only as the fallback for "year", and its press still goes unreported, which
// leaves "month" as the single call.
test('segments: the selected one is deaf, and an unknown value selects the first', () => {
  const onChange = jest.fn();
  render(<SegmentedControl options={options} value="year" onChange={onChange} />);
  fireEvent.press(screen.getByRole('tab', { name: 'Week', selected: true }));
  fireEvent.press(screen.getByRole('tab', { name: 'Month' }));
  expect(onChange.mock.calls.flat()).toEqual(['month']);
  expect(selected('tab')).toBe(1);
});
