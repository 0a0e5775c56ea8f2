/*
 * Placeholder in the shape of a statement card, with a title and a pill above three lines of label
 * and amount. `SettlementsPanel` passes three of them to `Unread` for the time without data.
 */
import { StyleSheet, View } from 'react-native';
import { Card, layout, radius, Skeleton } from '@/kit';

export const StatementCardSkeleton = () => (
  <Card style={layout.stack}>
    <View style={styles.row}>
      <Skeleton width="45%" height={16} />
      <Skeleton width={70} height={20} radius={radius.full} />
    </View>
    <Row label={54} amount={72} />
    <Row label={70} amount={72} />
    <Row label={54} amount={80} />
  </Card>
);

/**
 * Declared after the card that uses it, which works because the name is looked up only at render.
 * The numbers are widths.
 */
const Row = ({ label, amount }: { label: number; amount: number }) => (
  <View style={styles.row}>
    <Skeleton width={label} height={12} />
    <Skeleton width={amount} height={14} />
  </View>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
});
