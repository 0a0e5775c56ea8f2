import { LEAVING_TIMEOUT_MS } from '@/core/api/timeLimit';
import { registerAccountData } from '@/core/session/accountData';
import { withTimeLimit } from '@/platform/timeLimit';
import { syncLocalTripReminders } from './reminders/tripReminders';

/** They name the last driver's loads, which the next one can't open. Nobody waits long for the phone to forget them. */
async function clearTripReminders(): Promise<void> {
  await withTimeLimit(syncLocalTripReminders([]), LEAVING_TIMEOUT_MS);
}

registerAccountData('trip reminders', clearTripReminders, 'sign-out');
