/*
 * Loading this module is enough to have the kept answers forgotten at sign-outs.
 */
import { forgetKeptAnswers } from '@/core/api/keptAnswers';
import { registerAccountData } from './accountData';

registerAccountData('kept answers', forgetKeptAnswers, 'sign-out');
