/*
 * Draws a label, an optional hint and a switch as a single control. The row takes the press and
 * reports `!value`, while the switch inside merely shows the `value` that the owner passes back.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Touchable } from '../buttons/Touchable';
import { AppText } from '../theme/AppText';
import { layout } from '../theme/layout';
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
  // The inner switch has no handler. It is hidden from screen readers, which would otherwise meet
  // two switches, and lets touches through, so that a tap on it counts for the row.
  return (
    <Touchable
      role="switch"
      aria-checked={value}
      disabled={disabled}
      onPress={() => onChange(!value)}
      testID={testID}
      style={[styles.row, disabled && styles.disabled]}
    >
      <View style={layout.texts}>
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
    </Touchable>
  );
}

/**
 * `flexShrink` lets a long label wrap within the row instead of pushing beyond it.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: spacing.md, minHeight: 48 },
  title: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', columnGap: spacing.sm },
  label: { flexShrink: 1 },
  picture: { pointerEvents: 'none' },
  disabled: { opacity: 0.6 },
});
