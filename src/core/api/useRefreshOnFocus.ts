import { type Query, type QueryKey, useQueryClient } from '@tanstack/react-query';
import { useFocusEffect } from 'expo-router';
import { useCallback, useRef } from 'react';

/**
 * Reads again what is cached under a key, fresh or not, each time the screen comes into view. When it first does, what
 * was read less than `aheadMs` ago was read ahead for it, and serves.
 */
export function useRefreshOnFocus(queryKey: QueryKey, aheadMs = 0): void {
  const client = useQueryClient();
  // Callers build the key anew on every drawing, which must not count as another visit.
  const hash = JSON.stringify(queryKey);
  const servesMs = useRef(aheadMs);
  useFocusEffect(
    useCallback(() => {
      const serves = servesMs.current;
      servesMs.current = 0;
      // Without a time everything is due, also what a clock that was put back has dated in the future.
      const isDue = (query: Query) => serves === 0 || query.isStaleByTime(serves);
      // A screen's first read has begun already: it is not started anew.
      void client.invalidateQueries({ queryKey: JSON.parse(hash), predicate: isDue }, { cancelRefetch: false });
    }, [client, hash]),
  );
}
