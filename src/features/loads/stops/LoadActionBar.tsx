import { StyleSheet, View } from 'react-native';
import { useRouter } from '@/core/screen/useRouter';
import { useTexts } from '@/i18n/i18n';
import { Button, colors, IconButton, layout, Paperclip, shadows } from '@/kit';
import type { Load } from '../records';
import { NextActionButton } from './NextActionButton';
import { hasNextAction, nextLeg } from './nextStep';

/**
 * Holds the next step within reach of the thumb, over whatever the screen shows. A load that has ended takes no more
 * steps: where its trip goes on, the bar leads to the leg that does.
 */
export function LoadActionBar({ load, onAttach }: { load: Load; onAttach?: () => void }) {
  const { t } = useTexts();
  const router = useRouter();
  const next = nextLeg(load);
  if (!next && !onAttach && !hasNextAction(load)) return null;
  return (
    <View style={styles.pill} testID="load-action-bar">
      {onAttach ? (
        <IconButton icon={Paperclip} label={t('loads.attach.button')} onPress={onAttach} testID="attach-button" />
      ) : null}
      <View style={layout.fill}>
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
  pill: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    padding: 6,
    borderRadius: 24,
    backgroundColor: colors.surface,
    ...shadows.tabBar,
  },
});
