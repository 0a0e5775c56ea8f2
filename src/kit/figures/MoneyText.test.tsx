/*
 * Checks the text that is seen and the label that a screen reader says, for single amounts and
 * after a change of language.
 */
import { act, render, screen } from '@testing-library/react-native';
import { setLanguage } from '@/i18n/i18n';
import { MoneyText, type MoneyTextProps } from './MoneyText';

// The language belongs to the whole app and outlives a test, so it is put back.
afterEach(() => act(() => setLanguage('en')));

// A minus sign comes from either side: a stored -500 keeps it although `negative` is false.
test.each<[string, MoneyTextProps, string]>([
  ['dollars and cents', { cents: 123456 }, '$ 1,234.56'],
  ['nothing yet', { cents: null }, '$ 0.00'],
  ['a stored loss', { cents: -500, negative: false }, '−$ 5.00'],
  ['an amount that is taken off', { cents: 500, negative: true }, '−$ 5.00'],
  ['whole dollars, compact', { cents: 120000, compact: true, suffix: '/mo' }, '$1,200/mo'],
  ['cents, compact', { cents: 120005, compact: true }, '$1,200.05'],
])('%s', (_name, props, text) => {
  render(<MoneyText {...props} testID="money" />);
  // The label has no space after the dollar sign: '$ 0.00' is said as '$0.00'.
  expect(screen.getByTestId('money')).toHaveTextContent(text);
  expect(screen.getByLabelText(text.replace('$ ', '$'))).toBeTruthy();
});

// Nothing is rendered again by hand: the mounted text has to follow the language itself.
test('the separators follow the language of the app', async () => {
  render(<MoneyText cents={123456789} testID="money" />);
  await act(() => setLanguage('ru'));
  expect(screen.getByTestId('money')).toHaveTextContent('$ 1 234 567,89');
  await act(() => setLanguage('es'));
  expect(screen.getByTestId('money')).toHaveTextContent('$ 1,234,567.89');
});
