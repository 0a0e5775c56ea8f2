/*
 * Importing this module is enough: both registrations run as it loads, and it exports nothing.
 */
import { registerAccountData } from '@/core/session/accountData';
import { setAppBadge } from './notificationEvents';
import { forgetPushToken } from './remotePush';

registerAccountData('push token', forgetPushToken, 'sign-out');
registerAccountData('icon number', () => setAppBadge(0), 'sign-out');
