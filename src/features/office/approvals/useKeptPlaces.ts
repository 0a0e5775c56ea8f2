import { useIsFocused } from 'expo-router';
import { useState } from 'react';

/**
 * Until the screen is left each row keeps its place, also one that comes back, and new ones come last: otherwise they
 * would push the row away that is about to be pressed.
 */
export function useKeptPlaces<Row extends { ulid: string }>(rows: Row[]): Row[] {
  const isShown = useIsFocused();
  const [places, setPlaces] = useState<string[]>([]);
  const added = rows.map(({ ulid }) => ulid).filter((ulid) => !places.includes(ulid));
  if (isShown && added.length > 0) setPlaces([...places, ...added]);
  if (!isShown && places.length > 0) setPlaces([]);
  return [...rows].sort((a, b) => places.indexOf(a.ulid) - places.indexOf(b.ulid));
}
