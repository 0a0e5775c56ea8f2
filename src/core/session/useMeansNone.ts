import { hasRefused } from '@/core/api/errors';
import { useSession } from './useSession';

/**
 * Whether a company's records can't be read because the user works for no company. Then there are none, and no retry
 * changes that. It doesn't ask for the mode: an office worker's is "personal", too.
 */
export function useMeansNone(failure: unknown): boolean {
  const { activeCompany } = useSession();
  return !activeCompany && hasRefused(failure);
}
