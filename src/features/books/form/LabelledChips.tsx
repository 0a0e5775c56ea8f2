/*
 * Shows a label above choice chips and passes the same text on to the chips themselves.
 */
import { View } from 'react-native';
import { AppText, ChoiceChips, type ChoiceProps, layout } from '@/kit';

export const LabelledChips = <Value extends string>({ label, ...chips }: ChoiceProps<Value> & { label: string }) => (
  <View style={layout.stackSm}>
    <AppText variant="label">{label}</AppText>
    <ChoiceChips {...chips} label={label} />
  </View>
);
