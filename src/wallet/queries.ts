import { useQuery, useQueryClient } from '@tanstack/react-query';
import { useOptionalSession } from '@/core/session/useSession';
import { type WalletCache, walletKeys } from './records';
import { readWallet } from './store';
import { syncWallet } from './sync';

/** The wallet as the phone has it, at once; the server's changes follow. */
export function useWallet() {
  const client = useQueryClient();
  const account = String(useOptionalSession()?.user?.id ?? '');
  return useQuery({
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
    initialData: () => keptCopy(account),
    initialDataUpdatedAt: 0,
  });
}

/** Nothing before the first sync, so that the screens don't call papers missing that nobody has asked for yet. */
function keptCopy(account: string): WalletCache | undefined {
  try {
    const copy = readWallet(account);
    return copy.items.length > 0 ? copy : undefined;
  } catch {
    return undefined;
  }
}

/** After papers were added or deleted: a paper can also fill a slot of the cab and move a service's last date. */
export function useInvalidateWallet() {
  const client = useQueryClient();
  return () => {
    for (const root of [...walletKeys.all, 'cab', 'service-schedule']) {
      void client.invalidateQueries({ queryKey: [root] });
    }
  };
}
