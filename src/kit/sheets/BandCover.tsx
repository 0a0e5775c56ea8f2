import { Animated, StyleSheet } from 'react-native';
import { colors } from '../theme/tokens';

/** Scrolled this far, the cover is whole. */
const FADE = 24;

/**
 * Lays the page's colour over the header's lower band as soon as content scrolls across it: grey texts between the
 * cards can't be read on the blue. It takes no room.
 */
export function BandCover({ height, offset }: { height: number; offset: Animated.Value }) {
  const opacity = offset.interpolate({ inputRange: [0, FADE], outputRange: [0, 1], extrapolate: 'clamp' });
  return <Animated.View style={[styles.cover, { height, marginTop: -height, opacity }]} testID="band-cover" />;
}

const styles = StyleSheet.create({ cover: { backgroundColor: colors.bg, pointerEvents: 'none' } });
