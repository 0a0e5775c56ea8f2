import { Pressable, StyleSheet, View } from 'react-native';
import { AppText } from '../theme/AppText';
import { spacing } from '../theme/tokens';
import { Switch } from './Switch';

export type SwitchRowProps = {
  label: string;
  hint?: string | undefined;
  value: boolean;
  onChange: (isOn: boolean) => void;
  testID?: string | undefined;
};

/** A labelled switch, which a tap anywhere on its row turns. */
export function SwitchRow({ label, hint, value, onChange, testID }: SwitchRowProps) {
  return (
    <Pressable
      role="switch"
      aria-checked={value}
      onPress={() => onChange(!value)}
      testID={testID}
      style={({ pressed }) => [styles.row, pressed && styles.pressed]}
    >
      <View style={styles.texts}>
        <AppText variant="label">{label}</AppText>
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
  picture: { pointerEvents: 'none' },
  pressed: { opacity: 0.6 },
});
