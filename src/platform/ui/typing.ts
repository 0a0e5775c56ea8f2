import { createListeners } from '../listeners';

/** Tells whenever somebody types into a field. What a form fills in by itself doesn't count: `onChangeText` never hears of it. */
export const typing = createListeners();
