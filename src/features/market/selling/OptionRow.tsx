import type { ReactNode } from 'react';
import { View } from 'react-native';
import { AppText, colors, IconTile, type LucideIcon, layout } from '@/kit';

type OptionRowProps = { icon: LucideIcon; title: string; hint?: string | undefined; children?: ReactNode };

/** A way to be reached or to be placed: its sign, its name, what it means, and at the end a price or a control. */
export const OptionRow = ({ icon: Icon, title, hint, children }: OptionRowProps) => (
  <View style={layout.row}>
    <IconTile size={38} background={colors.indigoTint}>
      <Icon size={18} color={colors.accentPurple} />
    </IconTile>
    <View style={layout.texts}>
      <AppText variant="bodyStrong">{title}</AppText>
      {hint ? <AppText variant="caption">{hint}</AppText> : null}
    </View>
    {children}
  </View>
);
