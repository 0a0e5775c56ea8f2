import { View } from 'react-native';
import { AppText, ChoiceChips, type ChoiceProps } from '@/kit';
import { layout } from '../layout';

export const LabelledChips = <Value extends string>({ label, ...chips }: ChoiceProps<Value> & { label: string }) => (
  <View style={layout.tight}>
    <AppText variant="label">{label}</AppText>
    <ChoiceChips {...chips} label={label} />
  </View>
);
