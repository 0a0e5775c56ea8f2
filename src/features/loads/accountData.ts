import { registerAccountData } from '@/core/session/accountData';
import { syncLocalTripReminders } from './reminders/tripReminders';

// They name the last driver's loads, which the next one can't open.
registerAccountData('trip reminders', () => syncLocalTripReminders([]), 'sign-out');
