import { StyleSheet, View } from 'react-native';
import { Chip, type ChoiceProps, spacing } from '@/kit';

/** One of a few choices, where a hurried driver has to hit it. */
export const ChoiceChips = <Value extends string>({ options, value, onChange, style }: ChoiceProps<Value>) => (
  <View role="radiogroup" style={[styles.chips, style]}>
    {options.map((option) => (
      <Chip
        key={option.value}
        role="radio"
        label={option.label}
        isOn={option.value === value}
        onPress={() => onChange(option.value)}
      />
    ))}
  </View>
);

const styles = StyleSheet.create({ chips: { flexDirection: 'row', flexWrap: 'wrap', gap: spacing.sm } });
