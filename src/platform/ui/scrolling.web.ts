import type { ViewStyle } from 'react-native';

/** A browser's list can't tell the top from the rest, and new rows that stay out of sight would be the greater harm. */
export const placeInList: { disabled?: boolean; autoscrollToTopThreshold?: number } = { disabled: true };

/** A browser follows the row at the top by itself, and the others would jump away under the finger. */
export const notFollowing = { overflowAnchor: 'none' } as ViewStyle;
