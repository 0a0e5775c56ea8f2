/*
 * Draws a faint line pattern over a diagonal gradient. `wallpaperOutline` turns the window's size
 * into one path, which a single `Svg` strokes.
 */
import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import Svg, { Path } from 'react-native-svg';
import { Later } from '@/kit';
import { wallpaperOutline } from './wallpaperPattern';

/** The pattern behind a thread. It fills its parent and lets every touch through. */
export function ChatWallpaper() {
  return (
    <View style={styles.fill} aria-hidden testID="chat-wallpaper">
      <LinearGradient
        colors={['#DCE6F2', '#E9EEF5', '#DDE8F0']}
        start={{ x: 0, y: 0 }}
        end={{ x: 1, y: 1 }}
        style={styles.fill}
      />
      <Later>
        <Pattern />
      </Later>
    </View>
  );
}

function Pattern() {
  // The window's size, not the parent's, decides the grid, and a change of it makes a new path. A
  // width of 390 gives ceil(390 / 64) + 1 = 8 columns; `overflow: 'hidden'` cuts off what sticks
  // out.
  const { width, height } = useWindowDimensions();
  return (
    <View style={[styles.fill, styles.faint]}>
      <Svg width={width} height={height}>
        <Path
          d={wallpaperOutline(width, height)}
          fill="none"
          stroke="#1E3A6E"
          strokeWidth={1.6}
          strokeLinecap="round"
          strokeLinejoin="round"
        />
      </Svg>
    </View>
  );
}

const styles = StyleSheet.create({
  fill: { ...StyleSheet.absoluteFill, overflow: 'hidden', pointerEvents: 'none' },
  faint: { opacity: 0.09 },
});
