import { registerAccountData, registerFilesInUse } from '@/core/session/accountData';
import { filesNeededBy } from './kinds';
import { offlineQueue } from './offlineQueue';
import { forgetSent } from './sent';

/** What waits to be sent outlives a sign-out, with its files; only a deleted account takes it along. */
registerFilesInUse('outbox', () => offlineQueue.getEveryonesItems().flatMap(filesNeededBy));
registerAccountData('outbox', () => offlineQueue.removeAll(), 'account-deleted');
registerAccountData('sent entries', forgetSent, 'sign-out');
