/** A browser's list can't tell the top from the rest, and new rows that stay out of sight would be the greater harm. */
export const placeInList: { disabled?: boolean; autoscrollToTopThreshold?: number } = { disabled: true };
