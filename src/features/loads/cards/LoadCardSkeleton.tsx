/*
 * Draws a card of placeholder bars in the same order as a load's card: number and badge, the stops
 * with their times, then a row of figures. It reads no data, and the names mapped in the last row
 * serve only as React keys.
 */
import { StyleSheet, View } from 'react-native';
import { Card, layout, radius, Skeleton } from '@/kit';

/** Stands in for a load's card while the list loads. */
export function LoadCardSkeleton({ testID }: { testID?: string }) {
  return (
    <Card style={layout.stackSm} testID={testID}>
      <View style={styles.row}>
        <Skeleton width="35%" height={12} />
        <Skeleton width={60} height={20} radius={radius.full} />
      </View>
      <Skeleton width="65%" height={16} />
      <Skeleton width="45%" height={12} />
      <Skeleton width="60%" height={16} />
      <Skeleton width="40%" height={12} />
      <View style={styles.row}>
        {['miles', 'deadhead', 'rate', 'week'].map((figure) => (
          <Skeleton key={figure} width={54} height={30} />
        ))}
      </View>
    </Card>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
});
