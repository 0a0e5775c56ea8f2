/*
 * Checks which figure a stored text leads to, and that presses go round and are stored.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { kv } from '@/platform/storage/kv';
import { SwitchableMetric } from './SwitchableMetric';

/**
 * One with an amount, one with neither amount nor text, which shows $0.00, and one with a text.
 */
const MEASURES = [{ label: 'Week', cents: 5000 }, { label: 'Month' }, { label: 'Lane', text: 'Tulsa to Reno' }];
const show = () => render(<SwitchableMetric measures={MEASURES} storageKey="playground.metric" testID="metric" />);

// With three measures, 4 wraps to 1, and '2 of 3' is read as 2. A negative number or a word is
// refused, which leaves the first.
test.each([
  ['4', 'Month'],
  ['2 of 3', 'Lane'],
  ['-1', 'Week'],
  ['two', 'Week'],
])('what was stored as %s shows %s', (stored, label) => {
  kv.set('playground.metric', stored);
  show();
  expect(screen.getByText(label)).toBeTruthy();
});

test('a press shows the next figure, after the last the first, and remembers it', () => {
  kv.set('playground.metric', '1');
  show();
  expect(screen.getByLabelText('$0.00')).toBeTruthy();
  fireEvent.press(screen.getByTestId('metric'));
  expect(screen.getByTestId('metric-value')).toHaveTextContent('Tulsa to Reno');
  fireEvent.press(screen.getByTestId('metric'));
  expect(screen.getByLabelText('$50.00')).toBeTruthy();
  expect(kv.get('playground.metric')).toBe('0');
});
