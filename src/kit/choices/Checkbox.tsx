import type { ReactNode } from 'react';
import { Pressable, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Check } from '../theme/icons';
import { layout } from '../theme/layout';
import { colors } from '../theme/tokens';

type CheckboxProps = {
  checked: boolean;
  onChange: (checked: boolean) => void;
  children: ReactNode;
  style?: StyleProp<ViewStyle>;
  testID?: string;
};

/** A box to tick, with its text; the whole row takes the tap. */
export function Checkbox({ checked, onChange, children, style, testID }: CheckboxProps) {
  return (
    <Pressable
      role="checkbox"
      aria-checked={checked}
      onPress={() => onChange(!checked)}
      testID={testID}
      style={[layout.pair, style]}
    >
      <View style={[styles.box, checked && styles.ticked]}>
        {checked ? <Check size={15} color={colors.onDark} strokeWidth={3} /> : null}
      </View>
      <View style={layout.fill}>{children}</View>
    </Pressable>
  );
}

const styles = StyleSheet.create({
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
