/*
 * Draws a small round dot in the given colour.
 */
import { View } from 'react-native';

export const Dot = ({ color }: { color: string }) => (
  <View style={{ width: 8, height: 8, borderRadius: 4, backgroundColor: color }} />
);
