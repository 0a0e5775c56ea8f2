import { StyleSheet, View } from 'react-native';
import { spacing } from '../theme/tokens';
import { Chip } from './Chip';
import type { ChoiceProps } from './choices';

type ChoiceChipsProps<Value extends string> = Omit<ChoiceProps<Value>, 'value'> & {
  /** Null while nothing is chosen. */
  value: Value | null;
  /** What is being chosen, for a screen reader. */
  label?: string;
  /** The chosen chip's colour, where it isn't the accent. */
  color?: string | undefined;
  /** Each chip gets this, a hyphen and its value. */
  testID?: string;
};

/** One of a few choices, where a hurried driver has to hit it. */
export function ChoiceChips<Value extends string>(props: ChoiceChipsProps<Value>) {
  const { options, value, onChange, label, color, style, testID } = props;
  return (
    <View role="radiogroup" aria-label={label} style={[styles.chips, style]}>
      {options.map((option) => (
        <Chip
          key={option.value}
          role="radio"
          label={option.label}
          color={color}
          isOn={option.value === value}
          onPress={() => onChange(option.value)}
          testID={testID && `${testID}-${option.value}`}
        />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({ chips: { flexDirection: 'row', flexWrap: 'wrap', gap: spacing.sm } });
