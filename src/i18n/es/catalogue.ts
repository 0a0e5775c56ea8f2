import type { Catalogue } from '../keys';

/** The Spanish texts. A text that is missing here shows in English. */
export const es: Catalogue = {};
