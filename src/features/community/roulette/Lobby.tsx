import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { failureText, refusalIn, showFailure } from '@/core/form/failures';
import { useTexts } from '@/i18n/i18n';
import { AppText, Button, Card, colors, FormError, layout, Mic, spacing } from '@/kit';
import { useJoinRoulette, useLeaveRoulette, type useRoulette } from './queries';

const RULES = ['respect', 'driving', 'privacy'] as const;

/** Before a call: the rules and the way into the queue, then the wait for a partner. */
export function Lobby({ roulette }: { roulette: ReturnType<typeof useRoulette> }) {
  const { t } = useTexts();
  const { data: state, error, isPending, refetch } = roulette;
  const join = useJoinRoulette();
  const leave = useLeaveRoulette();
  const isWaiting = state?.status === 'waiting';
  const isUnavailable = state?.voice_available === false;
  const intro = t(isUnavailable ? 'roulette.unavailable' : 'roulette.intro.body');
  return (
    <Card style={styles.card}>
      <View style={[layout.centred, styles.badge]}>
        {isWaiting ? <ActivityIndicator color={colors.accentPurple} /> : <Mic size={26} color={colors.accentPurple} />}
      </View>
      <AppText variant="h2" align="center">
        {t(isWaiting ? 'roulette.waiting.title' : 'roulette.intro.title')}
      </AppText>
      <AppText color={colors.muted} align="center">
        {isWaiting ? t('roulette.waiting.body', { count: state.waiting_count ?? 0 }) : intro}
      </AppText>
      {isWaiting ? (
        <Button
          variant="secondary"
          label={t('roulette.stopSearch')}
          onPress={() => leave.mutateAsync().catch(showFailure)}
          loading={leave.isPending}
          testID="roulette-stop-search"
        />
      ) : (
        <>
          <View style={layout.stackXs}>
            {RULES.map((rule) => (
              <AppText key={rule} variant="caption">{`•  ${t(`roulette.rules.${rule}`)}`}</AppText>
            ))}
          </View>
          <Button
            label={t('roulette.start')}
            // Its failure shows below.
            onPress={() => join.mutateAsync().catch(() => {})}
            disabled={error !== null || isUnavailable}
            loading={join.isPending || isPending}
            testID="roulette-start"
          />
        </>
      )}
      <FormError text={join.error && (refusalIn(join.error) ?? t('roulette.error'))} style={styles.error} />
      <FormError text={error && failureText(error, t)} style={styles.error} />
      {error && !isWaiting ? <Button variant="secondary" label={t('common.retry')} onPress={() => refetch()} /> : null}
    </Card>
  );
}

const styles = StyleSheet.create({
  card: { gap: spacing.md, padding: spacing.xl },
  badge: {
    width: 56,
    height: 56,
    alignSelf: 'center',
    borderRadius: 28,
    backgroundColor: colors.indigoTint,
  },
  error: { textAlign: 'center' },
});
