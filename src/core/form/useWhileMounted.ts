import { useEffect, useRef } from 'react';

/** For what follows a late answer: nothing once the component has gone, since it may concern what was opened after it. */
export function useWhileMounted<Given extends unknown[]>(action: (...given: Given) => void) {
  const isMounted = useRef(false);
  useEffect(() => {
    isMounted.current = true;
    return () => {
      isMounted.current = false;
    };
  }, []);
  return (...given: Given): void => {
    if (isMounted.current) action(...given);
  };
}
