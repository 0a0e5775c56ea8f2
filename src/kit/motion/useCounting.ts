import { useEffect, useRef, useState } from 'react';
import { useReducedMotion } from '@/platform/ui/motion';

const easeOut = (progress: number) => 1 - (1 - progress) ** 3;

/**
 * A plain number that starts at its first target and counts to each new one from wherever it is; at once while
 * the system asks for less motion. Its component is drawn anew at every frame, so keep that one small.
 */
export function useCounting(target: number, duration: number, easing: (progress: number) => number = easeOut): number {
  const isReduced = useReducedMotion();
  const [shown, setShown] = useState(target);
  const latest = useRef(target);
  useEffect(() => {
    const from = latest.current;
    if (from === target) return;
    const show = (value: number) => {
      latest.current = value;
      setShown(value);
    };
    if (isReduced || !Number.isFinite(from)) return show(target);
    const start = performance.now();
    const step = () => {
      const progress = (performance.now() - start) / duration;
      if (progress >= 1) return show(target);
      show(from + (target - from) * easing(progress));
      frame = requestAnimationFrame(step);
    };
    let frame = requestAnimationFrame(step);
    return () => cancelAnimationFrame(frame);
  }, [target, duration, easing, isReduced]);
  return shown;
}
