import { registerAccountData } from '@/core/session/accountData';
import { forgetLoads } from './offline/keptLoads';
import { forgetList } from './offline/lastList';
import { syncLocalTripReminders } from './reminders/tripReminders';

// They name the last driver's loads, which the next one can't open.
registerAccountData('trip reminders', () => syncLocalTripReminders([]), 'sign-out');
registerAccountData('opened loads', forgetLoads, 'sign-out');
registerAccountData('last list of loads', forgetList, 'sign-out');
