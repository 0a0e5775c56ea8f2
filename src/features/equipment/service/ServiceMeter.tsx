/*
 * Draws the used share of an interval as a bar coloured by status, and gives screen readers the
 * same share as a percentage.
 */
import { StyleSheet, View } from 'react-native';
import { useTexts } from '@/i18n/i18n';
import { colors } from '@/kit';
import { serviceTypeLabel } from '../maintenance/serviceTypes';
import { meterFraction, serviceBarColor } from './dueTexts';
import type { ServiceItem } from './records';

/** A service that was just done still shows this many per cent. */
const SLIVER = 4;

/** How much of a service's interval is used. */
export function ServiceMeter({ item, testID }: { item: ServiceItem; testID?: string }) {
  const { t } = useTexts();
  // No progress is not the same as 0: it draws nothing, while 0 draws the sliver.
  if (item.status === 'unknown' || item.progress == null) return null;
  // Only the drawn width is raised to the sliver. Progress 0 is announced as 0 but drawn 4% wide;
  // 1.054 is capped at 100 for both.
  const now = Math.round(meterFraction(item) * 100);
  return (
    <View
      role="progressbar"
      aria-label={serviceTypeLabel(item.service_type, t)}
      aria-valuemin={0}
      aria-valuemax={100}
      aria-valuenow={now}
      style={styles.track}
      testID={testID}
    >
      <View
        style={[styles.fill, { width: `${Math.max(now, SLIVER)}%`, backgroundColor: serviceBarColor(item.status) }]}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  track: { height: 6, borderRadius: 3, backgroundColor: colors.hairline, overflow: 'hidden' },
  fill: { height: '100%', borderRadius: 3 },
});
