import { createContext, type ReactNode, use, useRef, useState } from 'react';
import { type LayoutChangeEvent, StyleSheet, View } from 'react-native';
import { FallsAlone } from './FallsAlone';
import { lastHeight, noteHeight } from './places';

/** As long as a finger needs that was on its way when the cards moved. */
const MOVE_PAUSE_MS = 350;

/** Within this time after a touch a card changes because of it. */
const OWN_TOUCH_MS = 700;

/** Hears that everything below an edge has just moved. */
const Moves = createContext<((edge: number) => void) | null>(null);

/**
 * A page of `Place`s. What has just come or moved takes no taps at first: they were meant for what stood there. Only what
 * the driver has opened by a touch is theirs at once.
 */
export function Places({ children }: { children: ReactNode }) {
  const [edges, setEdges] = useState<number[]>([]);
  const [onMove] = useState(() => (edge: number) => {
    setEdges((all) => [...all, edge]);
    setTimeout(() => setEdges(([, ...later]) => later), MOVE_PAUSE_MS);
  });
  return (
    <Moves value={onMove}>
      <View>
        {children}
        {edges.length > 0 ? (
          <View collapsable={false} style={[StyleSheet.absoluteFill, { top: Math.min(...edges) }]} testID="late-taps" />
        ) : null}
      </View>
    </Moves>
  );
}

type PlaceProps = {
  /** Under this name the phone remembers how high it is. */
  name?: string;
  /** What its cards are made of. While an answer is on its way it is as high as it was last time. */
  reads?: { isPending: boolean; error: unknown }[];
  /** How high it is for most people, until the phone knows better. */
  usualHeight?: number;
  /** Fills it while an answer is on its way. */
  standIn?: ReactNode;
  /** The room under the cards, and between them. There is none while they draw nothing. */
  gap?: number;
  children: ReactNode;
};

/** Some cards of a page, which push nothing away when they come. */
export function Place({ name = '', reads = [], usualHeight = 0, standIn, gap, children }: PlaceProps) {
  const onMove = use(Moves);
  const height = useRef<number>(undefined);
  const touchedAt = useRef(0);
  const [minHeight] = useState(() => lastHeight(name) ?? usualHeight);
  const isWaiting = reads.some(({ isPending }) => isPending);
  function onLayout({ nativeEvent: { layout } }: LayoutChangeEvent) {
    // A browser reports no size at all while the page is covered.
    if (layout.width === 0) return;
    const grown = layout.height - (height.current ?? layout.height);
    const isTouched = Date.now() - touchedAt.current < OWN_TOUCH_MS;
    // Kept heights are rounded, and a point is no move.
    if (Math.abs(grown) > 1) onMove?.(isTouched ? layout.y + layout.height : layout.y);
    height.current = layout.height;
    // Not after a failure: its height would leave too little room for the next answer.
    if (name && !isWaiting && !reads.some(({ error }) => error)) noteHeight(name, Math.round(layout.height));
  }
  return (
    <View
      style={[{ gap }, isWaiting && { minHeight }]}
      onLayout={onLayout}
      onStartShouldSetResponderCapture={() => {
        touchedAt.current = Date.now();
        return false;
      }}
    >
      {/* A place inside this one is measured from another edge, and must not report its moves. */}
      <Moves value={null}>
        {isWaiting && minHeight > 0 ? standIn : null}
        <FallsAlone>{children}</FallsAlone>
      </Moves>
      {/* Makes the gap below the last card, and none when no card is drawn. */}
      {gap ? <View /> : null}
    </View>
  );
}
