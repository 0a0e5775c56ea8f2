import { type QueryKey, useQueryClient } from '@tanstack/react-query';
import { hasRefused } from '@/core/api/errors';
import { hasAnswered } from './me';
import { useSession } from './useSession';

/**
 * Whether the company's records under a key can't be read because the user works for no company. Then there are none,
 * and no retry changes that. But where the server has answered before, a gateway is to blame. It doesn't ask for the
 * mode: an office worker's is "personal", too.
 */
export function useMeansNone(failure: unknown, queryKey: QueryKey): boolean {
  const client = useQueryClient();
  const { activeCompany } = useSession();
  return !activeCompany && hasRefused(failure) && !hasAnswered(client, queryKey);
}
