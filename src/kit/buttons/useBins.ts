import { useLayoutEffect, useRef } from 'react';

const BIN_PAUSE_MS = 500;

/** What the rows of a list pass the action of their bin through. */
export type TapBin = (remove: () => unknown) => unknown;

/**
 * For a list whose bins don't ask first: each passes its action through the returned function. When the list has become
 * shorter, the next row lies under the thumb, and for a moment its bin does nothing. The list's length tells, since a
 * row may also leave by itself, and its key may pass to the next one.
 */
export function useBins(length: number): TapBin {
  const before = useRef(length);
  const shorterAt = useRef(0);
  useLayoutEffect(() => {
    if (length < before.current) shorterAt.current = Date.now();
    before.current = length;
  }, [length]);
  return (remove) => (Math.abs(Date.now() - shorterAt.current) < BIN_PAUSE_MS ? undefined : remove());
}

/**
 * For a button that a window or another button hides at times: a late tap on what has just gone must not press it.
 * `useBins` sees a list of one row while the button is hidden, and an empty one after that.
 */
export const useButtonBehind = (isHidden: boolean) => useBins(Number(isHidden));
