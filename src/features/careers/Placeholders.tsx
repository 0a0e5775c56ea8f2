import { StyleSheet, View } from 'react-native';
import { radius, Skeleton, spacing } from '@/kit';

/** In place of cards that are being read. */
export const Placeholders = ({ count, height }: { count: number; height: number }) => (
  <View style={styles.blocks}>
    {Array.from({ length: count }, (_, place) => `block ${place}`).map((key) => (
      <Skeleton key={key} height={height} radius={radius.cardLg} />
    ))}
  </View>
);

const styles = StyleSheet.create({ blocks: { gap: spacing.md } });
