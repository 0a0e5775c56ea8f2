import { type QueryKey, useQueryClient } from '@tanstack/react-query';
import { useFocusEffect } from 'expo-router';
import { useCallback } from 'react';

/** Reads again what is cached under a key, fresh or not, each time the screen comes into view. */
export function useRefreshOnFocus(queryKey: QueryKey): void {
  const client = useQueryClient();
  // Callers build the key anew on every drawing, which must not count as another visit.
  const hash = JSON.stringify(queryKey);
  useFocusEffect(
    useCallback(() => {
      // A screen's first read has begun already: it is not started anew.
      void client.invalidateQueries({ queryKey: JSON.parse(hash) }, { cancelRefetch: false });
    }, [client, hash]),
  );
}
