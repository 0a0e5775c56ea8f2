/*
 * Checks where a line with dots may break. Each text is drawn twice, and only the one that can't
 * be selected gets no-break blanks.
 */
import { render, screen } from '@testing-library/react-native';
import { AppText } from './AppText';

// "~" stands for a no-break blank: "12 Mar 2026" has 11 characters and is held together, the
// longer "four days on the road" is not.
test.each([
  ['L-80004 · 12 Mar 2026 · four days on the road', 'L-80004~· 12~Mar~2026~· four days on the road'],
  ['Dec 20 – Dec 26, 2026 · 3 days\nNorthline Freight', 'Dec 20 – Dec 26, 2026~· 3~days\nNorthline Freight'],
  ['No dot, no change', 'No dot, no change'],
])('a line of "%s" ends after a dot, and what can be copied keeps its blanks', (text, shown) => {
  const drawn = (selectable: boolean) => {
    render(<AppText selectable={selectable}>{text}</AppText>);
    return String(screen.getByText(text.replace('\n', ' ')).props.children);
  };
  expect(drawn(false).replaceAll('\u00a0', '~')).toBe(shown);
  expect(drawn(true)).toBe(text);
});
