import type { ReactNode } from 'react';
import { KeyboardAvoidingView, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { colors, spacing } from '../theme/tokens';

/**
 * The buttons at the foot of a form, as the last child of its `Screen`. They rise above the keyboard, and so does the
 * end of what scrolls over them: that needs no `keyboardAware` of its own.
 */
export function PinnedBar({ style, children }: { style?: StyleProp<ViewStyle>; children: ReactNode }) {
  const { bottom } = useSafeAreaInsets();
  return (
    // The room for the system's bar slides under the keyboard.
    <KeyboardAvoidingView behavior="padding" keyboardVerticalOffset={-bottom} style={styles.ground}>
      <View style={[styles.bar, { paddingBottom: bottom + spacing.md }, style]}>{children}</View>
    </KeyboardAvoidingView>
  );
}

const styles = StyleSheet.create({
  ground: { borderTopWidth: 1, borderTopColor: colors.hairline, backgroundColor: colors.surface },
  bar: { gap: spacing.sm, paddingTop: spacing.md, paddingHorizontal: spacing.screen },
});
