/*
 * Gives the Ukrainian title of the screen about money.
 */
import type { SlavicSection } from '../keys';

export const activity: SlavicSection<'activity'> = {
  'activity.title': 'Гроші',
};
