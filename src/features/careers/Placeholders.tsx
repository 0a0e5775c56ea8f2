import { View } from 'react-native';
import { layout, radius, Skeleton } from '@/kit';

/** In place of cards that are being read. */
export const Placeholders = ({ count, height }: { count: number; height: number }) => (
  <View style={layout.stack}>
    {Array.from({ length: count }, (_, place) => `block ${place}`).map((key) => (
      <Skeleton key={key} height={height} radius={radius.cardLg} />
    ))}
  </View>
);
