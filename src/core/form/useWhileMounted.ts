import { useEffect, useRef } from 'react';

/** For what follows a late answer: nothing once the component has gone, since it may concern what was opened after it. */
export function useWhileMounted(action: () => void): () => void {
  const isMounted = useRef(false);
  useEffect(() => {
    isMounted.current = true;
    return () => {
      isMounted.current = false;
    };
  }, []);
  return () => {
    if (isMounted.current) action();
  };
}
