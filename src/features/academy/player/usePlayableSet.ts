import { useState } from 'react';
import type { Exercise } from '../data/records';

/**
 * The first set that has exercises, from then on. A saved attempt has the open set read again, and whatever comes of
 * that must not take the result's place.
 */
export function usePlayableSet<Set extends { exercises?: Exercise[] | null }>(set: Set | undefined) {
  const [first, setFirst] = useState<(Set & { exercises: Exercise[] }) | null>(null);
  if (first || !set?.exercises?.length) return first;
  const playable = { ...set, exercises: set.exercises };
  setFirst(playable);
  return playable;
}
