import type { ViewStyle } from 'react-native';

/**
 * How a list takes new rows above the others: what is being read stays where it is, and at the very top the new rows
 * come into view.
 */
export const placeInList: { disabled?: boolean; autoscrollToTopThreshold?: number } = { autoscrollToTopThreshold: 10 };

/** For rows that change places by themselves. The phone's list follows none unless it is told to. */
export const notFollowing: ViewStyle = {};
