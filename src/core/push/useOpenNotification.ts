import { useQueryClient } from '@tanstack/react-query';
import type { Address } from '@/core/screen/address';
import { useRouter } from '@/core/screen/useRouter';
import { useSession } from '@/core/session/useSession';
import { refreshChangedRecords } from './changedRecords';
import { typeRow } from './typeTable';

/** Opens the screen behind a notification, in the view in which it shows what the notification is about. */
export function useOpenNotification(): (type: string | undefined, route: string | null, isInView?: boolean) => void {
  const router = useRouter();
  const client = useQueryClient();
  const { officeAccess, officeView, setView } = useSession();
  return (type, route, isInView = false) => {
    // The app hears nothing of one that arrives in the background, and an open tab doesn't read again by itself.
    refreshChangedRecords(client, type);
    if (!route) return;
    if (officeAccess && !officeView && typeRow(type).view === 'office') setView('office');
    if (!isInView) router.push(route as Address);
  };
}
