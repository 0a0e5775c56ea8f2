import { buildSettings } from './buildSettings';

/** What the build was made with. A phone has no origin of its own, so "self" leaves the API's address empty there. */
export const settings = buildSettings('');
