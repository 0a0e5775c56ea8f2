import { QueryClient } from '@tanstack/react-query';
import { isUnanswered } from './errors';

/** The app's one cache of server records. */
export function createQueryClient(): QueryClient {
  return new QueryClient({
    defaultOptions: {
      queries: {
        // The library pauses requests while it believes the phone is offline; ours must fail, so that the copies kept
        // for offline use are shown.
        networkMode: 'always',
        staleTime: 30_000,
        gcTime: 300_000,
        // Left to itself the library doesn't, in this mode.
        refetchOnReconnect: true,
        retry: (earlierFailures, error) => earlierFailures < 3 && isUnanswered(error),
        retryDelay: (earlierFailures) => Math.min(1000 * 2 ** earlierFailures, 8000),
      },
      mutations: { networkMode: 'always', retry: false },
    },
  });
}
