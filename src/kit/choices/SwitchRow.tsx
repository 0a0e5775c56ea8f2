import type { ReactNode } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { AppText } from '../theme/AppText';
import { spacing } from '../theme/tokens';
import { Switch } from './Switch';

export type SwitchRowProps = {
  label: string;
  hint?: string | undefined;
  /** Stands beside the label. */
  mark?: ReactNode;
  value: boolean;
  disabled?: boolean | undefined;
  onChange: (isOn: boolean) => void;
  testID?: string | undefined;
};

/** A labelled switch, which a tap anywhere on its row turns. */
export function SwitchRow({ label, hint, mark, value, disabled = false, onChange, testID }: SwitchRowProps) {
  return (
    <Pressable
      role="switch"
      aria-checked={value}
      disabled={disabled}
      onPress={() => onChange(!value)}
      testID={testID}
      style={({ pressed }) => [styles.row, (pressed || disabled) && styles.pressed]}
    >
      <View style={styles.texts}>
        <View style={styles.title}>
          <AppText variant="label" style={styles.label}>
            {label}
          </AppText>
          {mark}
        </View>
        {hint ? <AppText variant="caption">{hint}</AppText> : null}
      </View>
      <View aria-hidden style={styles.picture}>
        <Switch value={value} />
      </View>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: spacing.md, minHeight: 48 },
  texts: { flex: 1, gap: 2 },
  title: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', columnGap: spacing.sm },
  label: { flexShrink: 1 },
  picture: { pointerEvents: 'none' },
  pressed: { opacity: 0.6 },
});
