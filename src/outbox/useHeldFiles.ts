import { type Saving, useLeaving } from '@/core/screen/useLeaving';
import { offlineQueue } from './offlineQueue';

/**
 * For a form that holds photos or files: asks before the user leaves them behind. Gives what to call once they are
 * saved and before the screen closes: the originals go from the phone's cache, since what is sent are copies. A form
 * that hands them to another keeps them. `isPreparing` while they are on their way into the outbox.
 */
export function useHeldFiles(files: readonly ({ uri: string } | null)[], isPreparing = false, saving?: Saving) {
  const held = files.filter((file) => file !== null);
  const letGo = useLeaving(held.length, isPreparing, saving);
  return ({ keepsFiles = false } = {}): void => {
    letGo();
    if (!keepsFiles) offlineQueue.letGo(held);
  };
}
