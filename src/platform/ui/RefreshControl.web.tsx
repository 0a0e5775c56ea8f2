import { cloneElement, isValidElement, useEffect, useEffectEvent, useRef, useState } from 'react';
import { ActivityIndicator, type RefreshControlProps, type ScrollViewProps, StyleSheet, View } from 'react-native';
import { keepFromPressing } from './controls.web';

/** How far the user has to pull, and where the spinner stands while the screen refreshes. */
const PULL = 70;
/** Less than this may still become a tap. */
const TAP = 10;

/** A browser draws none of its own: this one is pulled by finger or mouse. The scrolling element puts itself inside. */
export function RefreshControl({ refreshing, onRefresh, colors, style, children }: RefreshControlProps) {
  const frame = useRef<View>(null);
  const [pulled, setPulled] = useState(0);
  const finish = useEffectEvent((distance: number) => {
    setPulled(0);
    if (distance >= PULL && !refreshing) onRefresh?.();
  });
  useEffect(() => {
    if (frame.current instanceof HTMLElement) return listenToPulls(frame.current, setPulled, finish);
  }, []);

  const place = refreshing ? PULL : Math.min(pulled, 1.3 * PULL);
  return (
    <View ref={frame} style={style}>
      {/* The frame has taken over the place in the screen. */}
      {isValidElement<ScrollViewProps>(children)
        ? cloneElement(children, { style: [children.props.style, styles.inside] })
        : null}
      {place > 0 ? (
        <View style={[styles.spinner, { transform: [{ translateY: place }] }]}>
          <ActivityIndicator animating={refreshing} hidesWhenStopped={false} color={colors?.[0]} />
        </View>
      ) : null}
    </View>
  );
}

const heightOf = (event: MouseEvent | TouchEvent) =>
  'touches' in event ? (event.touches[0]?.clientY ?? 0) : event.clientY;

function listenToPulls(frame: HTMLElement, onMove: (distance: number) => void, onEnd: (distance: number) => void) {
  const listening = new AbortController();
  const { signal } = listening;
  let start: number | null = null;
  let distance = 0;

  const begin = (event: MouseEvent | TouchEvent) => {
    const isAtTop = (frame.firstElementChild?.scrollTop ?? 0) <= 0;
    start = isAtTop ? heightOf(event) : null;
    distance = 0;
  };
  const move = (event: MouseEvent | TouchEvent) => {
    if (start === null) return;
    distance = Math.max(0, heightOf(event) - start);
    if (distance <= TAP) return;
    // A mouse would mark the texts that it passes.
    getSelection()?.empty();
    onMove(distance);
  };
  const end = () => {
    if (start === null) return;
    start = null;
    if (distance > TAP) keepFromPressing();
    onEnd(distance);
  };
  frame.addEventListener('touchstart', begin, { signal, passive: true });
  frame.addEventListener('touchmove', move, { signal, passive: true });
  frame.addEventListener('touchend', end, { signal });
  frame.addEventListener('touchcancel', end, { signal });
  frame.addEventListener('mousedown', begin, { signal });
  window.addEventListener('mousemove', move, { signal });
  window.addEventListener('mouseup', end, { signal });
  return () => listening.abort();
}

const styles = StyleSheet.create({
  inside: { marginTop: 0, marginBottom: 0 },
  spinner: {
    position: 'absolute',
    top: -40,
    alignSelf: 'center',
    padding: 10,
    borderRadius: 20,
    backgroundColor: '#ffffff',
    boxShadow: '0 1px 4px rgba(0,0,0,0.25)',
    pointerEvents: 'none',
  },
});
