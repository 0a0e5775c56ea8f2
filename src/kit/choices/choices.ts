import type { StyleProp, ViewStyle } from 'react-native';

export type ChoiceOption<Value extends string = string> = { value: Value; label: string };

/** What every control takes that picks one of a few options and leaves the chosen one to its owner. */
export type ChoiceProps<Value extends string> = {
  options: readonly ChoiceOption<Value>[];
  value: Value;
  onChange: (value: Value) => void;
  style?: StyleProp<ViewStyle>;
};
