import { registerAccountData } from '@/core/session/accountData';
import { registerSignOutStep } from '@/core/session/signOutSteps';
import { setAppBadge } from './notificationEvents';
import { deregisterPushToken, forgetPushToken } from './remotePush';

registerSignOutStep('push', deregisterPushToken);
registerAccountData('push token', forgetPushToken, 'sign-out');
registerAccountData('icon number', () => setAppBadge(0), 'sign-out');
