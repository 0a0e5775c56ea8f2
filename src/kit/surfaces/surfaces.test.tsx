/*
 * Checks what a user can see and press: an accordion's body, whether a list row is a button, and
 * which slots of a page header are drawn. Elements are found by role, name or text, so the tests
 * hold when only the inner layout changes.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { GradientHeader, type GradientHeaderProps } from '../page/GradientHeader';
import { AppText } from '../theme/AppText';
import { Accordion } from './Accordion';
import { ListRow } from './ListRow';

test('an accordion opens and closes; a fixed one always shows its body', () => {
  render(
    <>
      <Accordion title="Costs">
        <AppText>Fuel</AppText>
      </Accordion>
      <Accordion title="Terms" collapsible={false}>
        <AppText>Net 30</AppText>
      </Accordion>
    </>,
  );
  expect(screen.queryByText('Fuel')).toBeNull();
  // Asking for `expanded` in the query checks the announced state as well as finding the button.
  fireEvent.press(screen.getByRole('button', { name: 'Costs', expanded: false }));
  expect(screen.getByText('Fuel')).toBeTruthy();
  fireEvent.press(screen.getByRole('button', { name: 'Costs', expanded: true }));
  expect(screen.queryByText('Fuel')).toBeNull();

  expect(screen.getByText('Net 30')).toBeTruthy();
  // The one button is that of "Costs": the fixed accordion offers nothing to press.
  expect(screen.getAllByRole('button')).toHaveLength(1);
});

test('a row is a button only when it leads somewhere', () => {
  const open = jest.fn();
  render(
    <>
      <ListRow label="Driver License" onPress={open} testID="license" />
      <ListRow label="Version" chevron testID="version" />
    </>,
  );
  // "Version" asks for a chevron but has no `onPress`, so it is drawn as a plain view.
  expect(screen.getAllByRole('button')).toEqual([screen.getByTestId('license')]);
  fireEvent.press(screen.getByTestId('license'));
  expect(open).toHaveBeenCalledTimes(1);
  expect(screen.getByTestId('version')).toBeTruthy();
});

/**
 * Given as initial metrics, because the provider otherwise waits for a native measurement before
 * it draws its children.
 */
const metrics = { frame: { x: 0, y: 0, width: 412, height: 915 }, insets: { top: 24, left: 0, right: 0, bottom: 0 } };
const left = <AppText>Left</AppText>;
const row = <AppText>Search</AppText>;
test.each<[string, GradientHeaderProps, string[]]>([
  ['the back button takes the place of the left slot', { onBack: () => {}, left }, ['Back', 'Loads']],
  ['a row of its own replaces the standard one', { row, left }, ['Search']],
  ['a large title stays under a row of its own', { row, left, stacked: true }, ['Loads', 'Search']],
])('%s', (_what, props, shown) => {
  render(
    <SafeAreaProvider initialMetrics={metrics}>
      <GradientHeader title="Loads" {...props} />
    </SafeAreaProvider>,
  );
  // "Back" is looked up as a button's name, since it may have no text of its own.
  const isShown = (text: string) => screen.queryByText(text) ?? screen.queryByRole('button', { name: text });
  // The filter keeps the order of this list, not that of the screen, so the expected names must
  // follow it too.
  expect(['Back', 'Left', 'Loads', 'Search'].filter(isShown)).toEqual(shown);
});
