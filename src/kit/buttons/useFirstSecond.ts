import { useEffect, useState } from 'react';

/** As long as hurried taps go on at the same place. */
export const HURRY_MS = 1000;

/**
 * For a button that sends something and comes where another one was, such as "Next": hurried taps on that would press it
 * unread. It is to be `disabled` while this is true: for the first second, from the first frame in which it `isThere`.
 */
export function useFirstSecond(isThere: boolean): boolean {
  const [isOver, setIsOver] = useState(false);
  useEffect(() => {
    if (!isThere) return;
    const timer = setTimeout(() => setIsOver(true), HURRY_MS);
    return () => {
      clearTimeout(timer);
      setIsOver(false);
    };
  }, [isThere]);
  return isThere && !isOver;
}
