import { useState } from 'react';
import type { Exercise } from '../data/records';

/**
 * Keeps the first set that has exercises. It is read again once the attempt is saved, and what comes then must not take
 * the place of the result on the screen.
 */
export function usePlayableSet<Set extends { exercises?: Exercise[] | null }>(set: Set | undefined) {
  const [first, setFirst] = useState<(Set & { exercises: Exercise[] }) | null>(null);
  if (first || !set?.exercises?.length) return first;
  const playable = { ...set, exercises: set.exercises };
  setFirst(playable);
  return playable;
}
