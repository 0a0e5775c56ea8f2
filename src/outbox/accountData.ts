import { registerAccountData, registerFilesInUse } from '@/core/session/accountData';
import { everythingNeededBy } from './kinds';
import { offlineQueue } from './offlineQueue';
import { forgetSent } from './sent';

/** What waits to be sent outlives a sign-out, with its files; only a deleted account takes it along. */
registerFilesInUse('outbox', () => offlineQueue.getEveryonesItems().flatMap(everythingNeededBy));
registerAccountData('outbox', () => offlineQueue.removeAll(), 'account-deleted');
registerAccountData('sent entries', forgetSent, 'sign-out');
