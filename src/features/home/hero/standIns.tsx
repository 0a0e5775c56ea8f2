import { StyleSheet } from 'react-native';
import { useTexts } from '@/i18n/i18n';
import { AppText, Button, Card, colors, layout, Skeleton, spacing, TriangleAlert } from '@/kit';

/** Of a trip with the shortcuts below it. */
export const TRIP_HEIGHT = 372;

export const HeroSkeleton = () => (
  <Card style={[layout.stack, styles.skeleton]} testID="home-hero-skeleton">
    <Skeleton width="45%" height={16} />
    <Skeleton width="80%" height={26} />
    <Skeleton width="65%" height={14} />
  </Card>
);

/** One line only: without signal the truck and its breakdown button must stay within reach. */
export function HeroFailure({ onRetry }: { onRetry: () => unknown }) {
  const { t } = useTexts();
  return (
    <Card style={layout.row} testID="home-loads-failure">
      <TriangleAlert size={22} color={colors.danger} />
      <AppText variant="bodyStrong" style={layout.fill}>
        {t('loads.error')}
      </AppText>
      <Button variant="secondary" label={t('common.retry')} onPress={onRetry} />
    </Card>
  );
}

const styles = StyleSheet.create({ skeleton: { flexGrow: 1, marginBottom: spacing.md } });
