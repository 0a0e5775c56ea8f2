import type { Catalogue } from '../keys';

/** The Ukrainian texts. A text that is missing here shows in English. */
export const uk: Catalogue = {};
