/*
 * Gives the money screen its Spanish title, in a table typed by section name.
 */
import type { Section } from '../keys';

export const activity: Section<'activity'> = {
  'activity.title': 'Dinero',
};
