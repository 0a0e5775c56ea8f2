import { type ReactNode, useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { lastHeight, noteHeight } from './places';

type PlaceProps = {
  name: string;
  /** Its records are on their way: until then it is as high as it was last time. */
  isWaiting: boolean;
  children: ReactNode;
};

/** Some of Home's cards, which push nothing away when they come. */
export function Place({ name, isWaiting, children }: PlaceProps) {
  const [minHeight] = useState(() => lastHeight(name));
  return (
    <View
      style={isWaiting && { minHeight }}
      onLayout={({ nativeEvent: { layout } }) => {
        // A browser reports no size at all while Home is covered.
        if (!isWaiting && layout.width > 0) noteHeight(name, Math.round(layout.height));
      }}
    >
      {children}
    </View>
  );
}

/** As long as a finger needs that was on its way when the cards moved. */
const LATE_TAP_MS = 350;

/** Lies over the cards and catches the tap that was meant for what stood there a moment ago. */
export function LateTaps() {
  const [isCatching, setIsCatching] = useState(false);
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(timer.current), []);
  const onMove = () => {
    clearTimeout(timer.current);
    timer.current = setTimeout(() => setIsCatching(false), LATE_TAP_MS);
    setIsCatching(true);
  };
  return <View onLayout={onMove} style={[StyleSheet.absoluteFill, { pointerEvents: isCatching ? 'auto' : 'none' }]} />;
}
