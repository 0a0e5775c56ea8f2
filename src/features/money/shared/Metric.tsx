/*
 * Stacks a label, any value passed as children and an optional note, all aligned to the same side.
 * The caller's `style` comes last, so it can override the alignment and the gap too.
 */
import type { ReactNode } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';
import { AppText, wholeWords } from '@/kit';

type MetricProps = {
  label: string;
  labelLines?: number;
  note?: string;
  align?: ViewStyle['alignItems'];
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
};

/** A value under its small label. */
export const Metric = ({ label, labelLines = 1, note, align = 'flex-start', style, children }: MetricProps) => (
  <View style={[{ alignItems: align, gap: 2 }, style]}>
    <AppText variant="micro" numberOfLines={labelLines}>
      {label}
    </AppText>
    {children}
    {note ? (
      <AppText variant="caption" {...wholeWords(note)}>
        {note}
      </AppText>
    ) : null}
  </View>
);
