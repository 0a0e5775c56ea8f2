import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useRouter } from '@/core/screen/useRouter';
import { useTexts } from '@/i18n/i18n';
import { Button, colors, shadows, spacing } from '@/kit';
import type { Load } from '../records';
import { NextActionButton } from './NextActionButton';
import { hasNextAction, nextLeg } from './nextStep';

/** How much of the screen's lower end the bar covers at most, the system's own bar left out. */
export const ACTION_BAR_HEIGHT = 96;

/**
 * Holds the next step within reach of the thumb, over whatever the screen shows. A load that has ended takes no more
 * steps: where its trip goes on, the bar leads to the leg that does.
 */
export function LoadActionBar({ load }: { load: Load }) {
  const { t } = useTexts();
  const router = useRouter();
  const { bottom } = useSafeAreaInsets();
  const next = nextLeg(load);
  if (!next && !hasNextAction(load)) return null;
  return (
    <View style={[styles.bar, { paddingBottom: Math.max(bottom - 14, 20) }]} testID="load-action-bar">
      <View style={styles.pill}>
        {next ? (
          <Button
            label={`${t('loads.trip.continue')} · ${t('loads.stop.stop')} ${next.stop}`}
            onPress={() => router.replace({ pathname: '/loads/[ulid]', params: { ulid: next.ulid } })}
            testID="continue-trip"
          />
        ) : (
          <NextActionButton load={load} />
        )}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  bar: {
    position: 'absolute',
    bottom: 0,
    left: 0,
    right: 0,
    paddingHorizontal: 14,
    paddingTop: spacing.sm,
    pointerEvents: 'box-none',
  },
  pill: { padding: 6, borderRadius: 24, backgroundColor: colors.surface, ...shadows.tabBar },
});
