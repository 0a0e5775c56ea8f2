/*
 * Plays a layout, a keyboard that opens and one that closes to `PinnedBar`, and checks the total
 * padding under its buttons after each.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { DeviceEventEmitter, StyleSheet, Text } from 'react-native';
import { SafeAreaInsetsContext } from 'react-native-safe-area-context';
import { spacing } from '../theme/tokens';
import { PinnedBar } from './PinnedBar';

const [WINDOW, SYSTEM_BAR, KEYBOARD] = [915, 24, 315];

test('its buttons stand as far above the keyboard as they do above the system’s bar', async () => {
  render(
    <SafeAreaInsetsContext value={{ top: 0, left: 0, right: 0, bottom: SYSTEM_BAR }}>
      <PinnedBar>
        <Text>Save</Text>
      </PinnedBar>
    </SafeAreaInsetsContext>,
  );
  // Adds up the bottom padding of host elements only; counting the components around them too
  // would count the same style twice.
  const roomUnder = () =>
    screen.root
      .findAll(({ type }) => typeof type === 'string')
      .reduce((room, { props }) => room + (StyleSheet.flatten(props.style)?.paddingBottom ?? 0), 0);
  // The bar's lower edge stays at the window's, however tall it grows.
  const layOut = (height: number) => {
    const layout = { x: 0, y: WINDOW - height, width: 412, height };
    return act(async () => fireEvent(screen.root, 'layout', { persist: () => {}, nativeEvent: { layout } }));
  };
  await layOut(100);
  expect(roomUnder()).toBe(SYSTEM_BAR + spacing.md);

  // The keyboard's top is at 600. Its height leaves out the system's bar: 315 - 24 = 291, which is
  // what the bar has to grow by.
  const endCoordinates = { screenY: WINDOW - KEYBOARD, height: KEYBOARD - SYSTEM_BAR };
  await act(async () => DeviceEventEmitter.emit('keyboardDidShow', { endCoordinates }));
  // Having grown, it is laid out again, and must not rise any further.
  await layOut(100 + KEYBOARD - SYSTEM_BAR);
  expect(roomUnder()).toBe(KEYBOARD + spacing.md);

  await act(async () => DeviceEventEmitter.emit('keyboardDidHide', {}));
  expect(roomUnder()).toBe(SYSTEM_BAR + spacing.md);
});
