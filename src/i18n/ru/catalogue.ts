import type { Catalogue } from '../keys';

/** The Russian texts. A text that is missing here shows in English. */
export const ru: Catalogue = {};
