/*
 * Shapes the props of a view that takes its page as an HTML string.
 */
import type { StyleProp, ViewStyle } from 'react-native';

export type PageViewProps = {
  html: string;
  onLoad?: () => void;
  onError?: () => void;
  style?: StyleProp<ViewStyle>;
  testID?: string;
};
