import { useEffect, useState } from 'react';

const SECOND = 1000;

/**
 * For a button that sends something and comes where "Next" was: hurried taps on that would press it unread. It is to be
 * `disabled` while this is true: for the first second, from the first frame in which it `isThere`.
 */
export function useFirstSecond(isThere: boolean): boolean {
  const [isOver, setIsOver] = useState(false);
  useEffect(() => {
    if (!isThere) return;
    const timer = setTimeout(() => setIsOver(true), SECOND);
    return () => {
      clearTimeout(timer);
      setIsOver(false);
    };
  }, [isThere]);
  return isThere && !isOver;
}
