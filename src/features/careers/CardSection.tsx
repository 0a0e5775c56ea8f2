import type { ReactNode } from 'react';
import { View } from 'react-native';
import { AppText, layout } from '@/kit';

type CardSectionProps = { title: string; children?: ReactNode; testID?: string };

/** A small heading over cards or controls that stand apart; rows that share one card are a `Group`. */
export const CardSection = ({ title, children, testID }: CardSectionProps) => (
  <View style={layout.stackSm} testID={testID}>
    <AppText variant="micro" role="heading" aria-level={2}>
      {title.toUpperCase()}
    </AppText>
    {children}
  </View>
);
