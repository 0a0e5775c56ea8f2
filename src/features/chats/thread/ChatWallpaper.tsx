import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import Svg, { G, Path } from 'react-native-svg';
import { wallpaperCells } from './wallpaperCells';

const ring = (x: number, y: number, r: number) =>
  `M${x - r} ${y}a${r} ${r} 0 1 0 ${2 * r} 0a${r} ${r} 0 1 0 ${-2 * r} 0`;

/**
 * Outlines of 22 by 22 around their centre: a truck, a fuel pump, a pin, a package, a route, an arrow, a warehouse and
 * a speech bubble. As over a hundred icons of the kit, each a picture of its own, they would hold up the messages.
 */
const GLYPHS = [
  `M-7 5h-2V-7H2V5h-5M2-4h4l3 4v5H8M4 5H2${ring(-5, 5, 2)}${ring(6, 5, 2)}`,
  'M-9 9H3M-8 9V-7l2-2h6l2 2V9M-8-2H2M2 1h3v4a2 2 0 0 0 4 0v-8L5-7',
  `M0 9C-5 5-7 1-7-2a7 7 0 0 1 14 0c0 3-2 7-7 11${ring(0, -2, 2.5)}`,
  'M0-9l8 4.5v9L0 9l-8-4.5v-9zM-8-4.5L0 0l8-4.5M0 0v9M-4-6.7l8 4.5',
  `M-3-6.5h8A3.2 3.2 0 0 1 5 0H-5a3.2 3.2 0 0 0 0 6.5h8${ring(-5.5, -6.5, 2.5)}${ring(5.5, 6.5, 2.5)}`,
  'M-9-1L9-9 1 9l-2-8z',
  'M-9 8V-4l9-5 9 5V8zM-5 8V-2H5V8M-5 1.5H5M-5 5H5',
  'M-4 8a9 9 0 1 0-4-4l-1 5z',
];

/** The pattern behind a thread. It fills its parent and lets every touch through. */
export function ChatWallpaper() {
  const { width, height } = useWindowDimensions();
  return (
    <View style={styles.fill} aria-hidden testID="chat-wallpaper">
      <LinearGradient
        colors={['#DCE6F2', '#E9EEF5', '#DDE8F0']}
        start={{ x: 0, y: 0 }}
        end={{ x: 1, y: 1 }}
        style={styles.fill}
      />
      <View style={[styles.fill, styles.faint]}>
        <Svg width={width} height={height}>
          <G fill="none" stroke="#1E3A6E" strokeWidth={1.6} strokeLinecap="round" strokeLinejoin="round">
            {wallpaperCells(width, height).map(({ number, glyph, x, y, turn }) => (
              <Path key={number} d={GLYPHS[glyph] ?? ''} transform={`translate(${x} ${y}) rotate(${turn})`} />
            ))}
          </G>
        </Svg>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  fill: { ...StyleSheet.absoluteFill, overflow: 'hidden', pointerEvents: 'none' },
  faint: { opacity: 0.09 },
});
