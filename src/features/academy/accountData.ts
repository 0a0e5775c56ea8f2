/*
 * Importing this module registers the forgetting of the academy's kept copies.
 */
import { registerAccountData } from '@/core/session/accountData';
import { forgetCopies } from './data/keptCopies';

registerAccountData('academy copies', () => forgetCopies());
