/*
 * Draws the heading row of a card: an optional icon, the title as a level 2 heading across the
 * free width, and at the end whatever `right` holds.
 */
import type { ReactNode } from 'react';
import { View } from 'react-native';
import { AppText, colors, type LucideIcon, layout } from '@/kit';

type CardTitleProps = { title: string; icon?: LucideIcon; iconColor?: string; right?: ReactNode };

export const CardTitle = ({ title, icon: Icon, iconColor = colors.accentPurple, right }: CardTitleProps) => (
  <View style={layout.rowSm}>
    {Icon ? <Icon size={18} color={iconColor} /> : null}
    <AppText variant="cardTitle" role="heading" aria-level={2} style={layout.fill}>
      {title}
    </AppText>
    {right}
  </View>
);
