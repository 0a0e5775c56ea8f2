import { StyleSheet, View } from 'react-native';
import { Card, layout, Skeleton, spacing } from '@/kit';

export const ListingCardSkeleton = () => (
  <Card elevation="list" padded={false} style={styles.card}>
    <Skeleton height={190} radius={0} />
    <View style={styles.lines}>
      <Skeleton width="80%" height={15} />
      <Skeleton width="45%" height={20} />
      <Skeleton width="60%" height={11} />
    </View>
  </Card>
);

/**
 * The keys of an array of this length are 0 to count - 1, so a count of 0 draws an empty stack.
 */
export const CardSkeletons = ({ count }: { count: number }) => (
  <View style={layout.stack}>
    {[...Array(count).keys()].map((place) => (
      <ListingCardSkeleton key={place} />
    ))}
  </View>
);

/**
 * The picture block has square corners, so the card has to clip it to its own shape.
 */
const styles = StyleSheet.create({
  card: { overflow: 'hidden' },
  lines: { padding: spacing.md, gap: spacing.sm },
});
