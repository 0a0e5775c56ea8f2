import { View } from 'react-native';
import { AppText, colors, type LucideIcon, layout } from '@/kit';

/** A remark in the middle, under what it is about. */
export const SmallPrint = ({ icon: Icon, text }: { icon: LucideIcon; text: string }) => (
  <View style={[layout.rowXs, layout.centred]}>
    <Icon size={12} color={colors.muted} />
    <AppText variant="caption">{text}</AppText>
  </View>
);
