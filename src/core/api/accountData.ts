/*
 * Registers the forgetting of kept answers under the "sign-out" occasion.
 */
import { registerAccountData } from '@/core/session/accountData';
import { forgetKeptAnswers } from './keptAnswers';

registerAccountData('kept answers', forgetKeptAnswers, 'sign-out');
