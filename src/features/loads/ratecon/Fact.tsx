/*
 * Shows one fact of a report: a small label, its value as selectable text, and a muted note below
 * when there is one.
 */
import { View } from 'react-native';
import { AppText, colors } from '@/kit';
import type { ReportFact } from './facts';

export function Fact({ label, value, note }: ReportFact) {
  return (
    <View>
      <AppText variant="caption">{label}</AppText>
      <AppText selectable>{value}</AppText>
      {note ? (
        <AppText variant="caption" color={colors.muted3}>
          {note}
        </AppText>
      ) : null}
    </View>
  );
}
