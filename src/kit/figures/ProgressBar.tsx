import { StyleSheet, View } from 'react-native';
import { colors } from '../theme/tokens';

type ProgressBarProps = { share: number; color: string; track?: string; height?: number; testID?: string };

/** Hidden from a screen reader, since the text beside it says the same in numbers. */
export function ProgressBar({ share, color, track = colors.chipBg, height = 6, testID }: ProgressBarProps) {
  const bar = { height, borderRadius: height / 2 };
  return (
    <View aria-hidden style={[styles.track, bar, { backgroundColor: track }]} testID={testID}>
      <View style={[bar, { width: `${share * 100}%`, backgroundColor: color }]} />
    </View>
  );
}

const styles = StyleSheet.create({ track: { overflow: 'hidden' } });
