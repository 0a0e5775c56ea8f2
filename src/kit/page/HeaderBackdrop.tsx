import { useId } from 'react';
import { StyleSheet, View } from 'react-native';
import Svg, { Path, RadialGradient, Rect, Stop } from 'react-native-svg';

const ROADS = [
  {
    path: 'M120 -40 L210 50 Q220 60 240 60 L280 60 Q290 60 300 70 L430 200',
    color: '#3b82f6',
    width: 1,
    opacity: 0.35,
  },
  { path: 'M280 -30 L360 50 Q370 60 380 80 L450 150', color: '#60a5fa', width: 0.7, opacity: 0.2 },
  {
    path: 'M-30 150 L60 150 Q75 150 85 160 L200 275 Q210 285 225 285 L430 285',
    color: '#3b82f6',
    width: 0.8,
    opacity: 0.18,
  },
  { path: 'M330 -20 L330 20 Q330 35 342 47 L420 125', color: '#93c5fd', width: 0.7, opacity: 0.14 },
];

/** A soft glow and a few roads of a map, behind headers and full-screen dark pages. */
export function HeaderBackdrop() {
  // A page shows several headers at once, and an id names the first one found.
  const glow = useId();
  return (
    <View style={styles.fill} aria-hidden>
      <Svg width="100%" height="100%" viewBox="0 0 400 300" preserveAspectRatio="xMidYMid slice">
        {/* A browser's gradient has one radius, so the squeezed rectangle makes the circle an ellipse. */}
        <RadialGradient id={glow} gradientUnits="userSpaceOnUse" cx={340} cy={120} r={240} fx={340} fy={120}>
          <Stop offset={0} stopColor="#2563eb" stopOpacity={0.45} />
          <Stop offset={1} stopColor="#2563eb" stopOpacity={0} />
        </RadialGradient>
        <Rect width={400} height={300 / 0.875} fill={`url(#${glow})`} transform="scale(1, 0.875)" />
        {ROADS.map(({ path, color, width, opacity }) => (
          <Path key={path} d={path} fill="none" stroke={color} strokeWidth={width} strokeOpacity={opacity} />
        ))}
      </Svg>
    </View>
  );
}

const styles = StyleSheet.create({
  fill: { ...StyleSheet.absoluteFill, overflow: 'hidden', pointerEvents: 'none' },
});
