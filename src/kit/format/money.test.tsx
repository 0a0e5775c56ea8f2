/*
 * Checks that `formatCents` and the two components that show amounts agree in each language, and
 * that miles are grouped and marked with a unit.
 */
import { act, render, screen } from '@testing-library/react-native';
import { View } from 'react-native';
import { type AppLanguage, setLanguage } from '@/i18n/i18n';
import { AnimatedAmount } from '../figures/AnimatedAmount';
import { MoneyText } from '../figures/MoneyText';
import { formatCents } from './money';
import { formatMiles } from './quantities';

test.each<[AppLanguage, string, string]>([
  ['en', '$3,855.00', '-$206,718.05'],
  ['es', '$3,855.00', '-$206,718.05'],
  ['ru', '$3 855,00', '-$206 718,05'],
  ['uk', '$3 855,00', '-$206 718,05'],
])('dollars in "%s" read the same wherever they stand', async (language, text, loss) => {
  // Languages may group digits with no-break spaces, which would not equal the plain ones in the
  // table.
  const written = (cents: number) => formatCents(cents, 'USD', language).replace(/\s/g, ' ');
  expect([385_500, -20_671_805, -0].map(written)).toEqual([text, loss, written(0)]);
  await act(() => setLanguage(language));
  render(
    <View>
      <AnimatedAmount cents={385_500} />
      <MoneyText cents={385_500} />
    </View>,
  );
  // Both components carry the whole amount as their label, but `getByText` accepts exactly one
  // match.
  expect(screen.getByText(text)).toBeOnTheScreen();
  expect(screen.getAllByLabelText(text)).toHaveLength(2);
  // The language is shared state, so it is set back for whatever renders next.
  await act(() => setLanguage('en'));
});

test('miles', () => {
  expect([12345, 0, null, undefined].map((miles) => formatMiles(miles, 'en'))).toEqual(['12,345 mi', '0 mi', '—', '—']);
});
