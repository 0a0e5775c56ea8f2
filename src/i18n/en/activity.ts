/**
 * Supplies the single English text under `activity.`, its title.
 */
export const activity = {
  'activity.title': 'Money',
};
