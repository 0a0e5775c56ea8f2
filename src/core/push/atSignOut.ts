import { registerAccountData } from '@/core/session/accountData';
import { registerSignOutStep } from '@/core/session/signOutSteps';
import { setAppBadge } from './notificationEvents';
import { deregisterPushToken } from './remotePush';

registerSignOutStep('push', deregisterPushToken);
registerAccountData('icon number', () => setAppBadge(0), 'sign-out');
