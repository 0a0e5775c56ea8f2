/*
 * Draws a row with a box and its text, and keeps no state: a tap hands `!checked` to `onChange`,
 * and the tick changes once the owner passes the new `checked` back. The touch area reaches as far
 * beyond the row's sides as the gap between box and text is wide.
 */
import type { ReactNode } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { TouchMargin } from '../buttons/TouchMargin';
import { Check } from '../theme/icons';
import { layout } from '../theme/layout';
import { colors, spacing } from '../theme/tokens';

type CheckboxProps = {
  checked: boolean;
  onChange: (checked: boolean) => void;
  children: ReactNode;
  testID?: string;
};

/** A box to tick, with its text. The whole row takes the tap; the gap keeps a thumb on the box off the text's links. */
export function Checkbox({ checked, onChange, children, testID }: CheckboxProps) {
  return (
    <Pressable
      role="checkbox"
      aria-checked={checked}
      onPress={() => onChange(!checked)}
      testID={testID}
      style={styles.row}
    >
      <View style={[styles.box, checked && styles.ticked]}>
        {checked ? <Check size={15} color={colors.onDark} strokeWidth={3} /> : null}
      </View>
      <View style={layout.fill}>{children}</View>
      <TouchMargin x={spacing.screen} />
    </Pressable>
  );
}

/**
 * The padding makes even a row with a single line of text 13 + 22 + 13 = 48 points high, and more
 * when the text is higher than the box.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: spacing.screen, paddingVertical: 13 },
  box: {
    width: 22,
    height: 22,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1.5,
    borderColor: colors.hairline3,
    borderRadius: 6,
  },
  ticked: { borderColor: colors.accentPurple, backgroundColor: colors.accentPurple },
});
