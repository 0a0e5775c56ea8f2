/*
 * Draws a card with three skeleton bars that grows to take its parent's free height, so the place
 * isn't empty before a load can be shown.
 */
import { StyleSheet } from 'react-native';
import { Card, layout, Skeleton, spacing } from '@/kit';

/** Of a trip with the shortcuts below it. */
export const TRIP_HEIGHT = 372;

export const HeroSkeleton = () => (
  <Card style={[layout.stack, styles.skeleton]} testID="home-hero-skeleton">
    <Skeleton width="45%" height={16} />
    <Skeleton width="80%" height={26} />
    <Skeleton width="65%" height={14} />
  </Card>
);

const styles = StyleSheet.create({ skeleton: { flexGrow: 1, marginBottom: spacing.md } });
