import { queryOptions, useQuery, useQueryClient } from '@tanstack/react-query';
import { refreshRecords } from '@/core/api/refreshRecords';
import { useOptionalSession } from '@/core/session/useSession';
import { type WalletCache, walletKeys } from './records';
import { readWallet } from './store';
import { saveSync, syncWallet } from './sync';

/** The wallet as the phone has it, at once; the server's changes follow. */
export const useWallet = () => useQuery(useWalletQuery());

/** For a long list of papers, which would else be drawn anew with each file that arrives. */
export const useWalletItems = () => useQuery({ ...useWalletQuery(), select: ({ items }: WalletCache) => items });

function useWalletQuery() {
  const client = useQueryClient();
  const account = String(useOptionalSession()?.user?.id ?? '');
  return queryOptions({
    queryKey: walletKeys.all,
    queryFn: () =>
      new Promise<WalletCache>((resolve, reject) => {
        // The list is shown as soon as it is there; the files of a full wallet may take minutes.
        const show = (copy: WalletCache) => {
          resolve(copy);
          client.setQueryData(walletKeys.all, copy);
        };
        syncWallet(account, show).then(resolve, reject);
      }),
    staleTime: 60_000,
    // Without signal the phone's own copy counts as a fresh answer, whatever it lacks.
    refetchOnReconnect: 'always',
    initialData: () => keptCopy(account),
    initialDataUpdatedAt: 0,
  });
}

function keptCopy(account: string): WalletCache | undefined {
  try {
    saveSync();
    return readWallet(account) ?? undefined;
  } catch {
    return undefined;
  }
}

/** For after papers were added or deleted. */
export function useInvalidateWallet() {
  const client = useQueryClient();
  return () => void refreshRecords(client, walletKeys.all);
}
