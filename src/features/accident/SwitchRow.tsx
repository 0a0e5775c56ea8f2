/*
 * Draws a labelled row that acts as one switch. It holds no state: a press reports the opposite of
 * `value`, so false gives `onChange(true)`, and the row changes only when the caller passes the
 * new value back.
 */
import { Pressable, StyleSheet, View } from 'react-native';
import { AppText, Switch, spacing } from '@/kit';

type SwitchRowProps = { label: string; value: boolean; onChange: (isOn: boolean) => void };

/** A switch that the whole row turns. */
export function SwitchRow({ label, value, onChange }: SwitchRowProps) {
  return (
    <Pressable
      role="switch"
      aria-label={label}
      aria-checked={value}
      onPress={() => onChange(!value)}
      style={({ pressed }) => [styles.row, pressed && styles.pressed]}
    >
      <AppText variant="bodyStrong" style={styles.label}>
        {label}
      </AppText>
      <View aria-hidden style={styles.switch}>
        <Switch value={value} />
      </View>
    </Pressable>
  );
}

/**
 * The inner switch only shows the state. It takes no touches, so they reach the row, and it is
 * hidden from screen readers, which would otherwise meet two switches.
 */
const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.md,
    minHeight: 56,
  },
  label: { flex: 1 },
  switch: { pointerEvents: 'none' },
  pressed: { opacity: 0.6 },
});
