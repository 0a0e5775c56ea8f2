/*
 * Checks the letters `initials` makes of a name, and what `Avatar` shows for a picture, a size and
 * a presence.
 */
import { render, screen } from '@testing-library/react-native';
import { StyleSheet } from 'react-native';
import { colors } from '../theme/tokens';
import { Avatar, initials } from './Avatar';

// Extra blanks do not count as words, only the first two words give a letter, and an empty name
// gives an empty string.
test.each([
  ['  big rig  crew ', 'BR'],
  ['fleet', 'F'],
  ['', ''],
])('the initials of "%s"', (name, letters) => {
  expect(initials(name)).toBe(letters);
});

test('a picture takes the place of the initials, and the dot follows the size', () => {
  // Reads the dot's style anew after each render.
  const dot = () => StyleSheet.flatten(screen.getByTestId('dana-presence').props.style);
  const { rerender } = render(<Avatar name="Dana Rivers" testID="dana" />);
  expect(screen.getByText('DR')).toBeTruthy();
  expect(screen.queryByTestId('dana-presence')).toBeNull();
  // `online={false}` still draws a dot, in the muted colour; only leaving the prop out shows none.
  rerender(<Avatar name="Dana Rivers" uri="https://tarvelo.test/dana.jpg" size={20} online={false} testID="dana" />);
  expect(screen.queryByText('DR')).toBeNull();
  expect(dot()).toMatchObject({ width: 9, backgroundColor: colors.muted3 });
  rerender(<Avatar name="Dana Rivers" size={112} online testID="dana" />);
  expect(dot()).toMatchObject({ width: 31, backgroundColor: colors.success });
});
