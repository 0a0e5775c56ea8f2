import { createContext, type RefObject, use, useEffect, useRef, useState } from 'react';
import type { ScrollView, View } from 'react-native';

/** The views of the inputs that show an error. */
export const ErrorSpots = createContext<Set<View> | null>(null);

/** The ref for an input's frame, by which a long form finds its error. */
export function useErrorSpot(hasError: boolean): RefObject<View | null> {
  const spots = use(ErrorSpots);
  const frame = useRef<View>(null);
  useEffect(() => {
    const view = frame.current;
    if (!hasError || !view) return;
    spots?.add(view);
    return () => void spots?.delete(view);
  }, [spots, hasError]);
  return frame;
}

/** Leaves the title of the row in view. */
const ROOM_ABOVE = 96;

/** After each failed save, brings the topmost error into view: it may lie many screens above the button. */
export function useScrollToError(failed: object | undefined, scroll: RefObject<ScrollView | null>) {
  const [spots] = useState(() => new Set<View>());
  const content = useRef<View>(null);
  useEffect(() => {
    if (!failed || !content.current) return;
    const tops: number[] = [];
    for (const spot of spots) {
      spot.measureLayout(content.current, (_x, top) => {
        tops.push(top);
        if (tops.length === spots.size) scroll.current?.scrollTo({ y: Math.max(0, Math.min(...tops) - ROOM_ABOVE) });
      });
    }
  }, [failed, spots, scroll]);
  return { spots, content };
}
