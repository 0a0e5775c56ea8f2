import { createContext, useContext, useEffect } from 'react';
import type { Animated, NativeScrollEvent, NativeSyntheticEvent } from 'react-native';

/** How far the content of a `ContentSheet` is scrolled. */
export const SheetOffset = createContext<Animated.Value | null>(null);

/** The `onScroll` of a list that scrolls by itself in a `ContentSheet`: `BandCover` goes by how far it is scrolled. */
export function useSheetScroll() {
  const offset = useContext(SheetOffset);
  useEffect(() => () => offset?.setValue(0), [offset]);
  return ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => offset?.setValue(nativeEvent.contentOffset.y);
}
