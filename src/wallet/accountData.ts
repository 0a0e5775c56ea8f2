/*
 * Importing this module is enough to register the wallet's clearing for sign-out.
 */
import { registerAccountData } from '@/core/session/accountData';
import { clearWalletCache } from './sync';

registerAccountData('wallet', () => clearWalletCache(), 'sign-out');
