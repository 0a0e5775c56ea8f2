/*
 * Importing this registers the kept reviews as the account's own work, and their photos as files
 * in use.
 */
import { registerFilesInUse } from '@/core/session/accountData';
import { registerOwnWork } from '@/core/session/ownWork';
import { forgetKeptReviews, keptPhotos, REVIEWS_KEY } from './keptReviews';

registerOwnWork('unsent reviews', { keys: () => [REVIEWS_KEY], discard: () => forgetKeptReviews() });
registerFilesInUse('unsent reviews', () => keptPhotos());
