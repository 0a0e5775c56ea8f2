import { registerAccountData, registerFilesInUse } from '@/core/session/accountData';
import { forgetKeptReviews, keptPhotos } from './keptReviews';

registerAccountData('unsent reviews', () => forgetKeptReviews());
registerFilesInUse('unsent reviews', () => keptPhotos());
