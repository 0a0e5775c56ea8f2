import { registerAccountData, registerFilesInUse } from '@/core/session/accountData';
import type { QueueItem } from './items';
import { filesOf } from './kinds';
import { offlineQueue } from './offlineQueue';
import { forgetSent } from './sent';

/** Also the pictures that are still to be made ready. */
const neededBy = (item: QueueItem): string[] => [...filesOf(item), ...(item.unprepared ?? []).map(({ uri }) => uri)];

/** What waits to be sent outlives a sign-out, with its files; only a deleted account takes it along. */
registerFilesInUse('outbox', () => offlineQueue.getEveryonesItems().flatMap(neededBy));
registerAccountData('outbox', () => offlineQueue.removeAll(), 'account-deleted');
registerAccountData('sent entries', forgetSent, 'sign-out');
