/*
 * Lays out a setting as a label over a hint, with a switch beside them. It keeps no state: `value`
 * comes from the caller, and `onChange` goes straight to the switch.
 */
import { StyleSheet, View } from 'react-native';
import { AppText, Switch, spacing } from '@/kit';

type SwitchRowProps = {
  label: string;
  hint: string;
  value: boolean;
  onChange: (isOn: boolean) => void;
  testID: string;
};

/**
 * The label also becomes the switch's `aria-label`, as the visible text is a separate element.
 */
export const SwitchRow = ({ label, hint, value, onChange, testID }: SwitchRowProps) => (
  <View style={styles.row}>
    <View style={styles.texts}>
      <AppText variant="label">{label}</AppText>
      <AppText variant="caption">{hint}</AppText>
    </View>
    <Switch value={value} onValueChange={onChange} aria-label={label} testID={testID} />
  </View>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: spacing.md },
  texts: { flex: 1, gap: 2 },
});
