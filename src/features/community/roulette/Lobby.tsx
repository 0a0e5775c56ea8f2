/*
 * Draws the card for the time before a call, in two forms chosen by `isWaiting`: the rules with a
 * start button, or a spinner with a button that stops the search. What the server says and the
 * error of reading it come from `roulette`; starting, stopping and the start error come from
 * `part`. The errors have separate lines, since a failed read gets its own retry button while a
 * failed start is tried again with the start button.
 */
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { failureText, refusalIn } from '@/core/form/failures';
import { useTexts } from '@/i18n/i18n';
import { AppText, Button, Card, colors, FormError, layout, Mic, spacing } from '@/kit';
import type { useRoulette, useTakingPart } from './queries';

/**
 * Each entry ends a text key, `roulette.rules.…`, so a new rule needs a text of the same name.
 */
const RULES = ['respect', 'driving', 'privacy'] as const;

type LobbyProps = {
  roulette: ReturnType<typeof useRoulette>;
  /**
   * Has to be the parent's result: `useTakingPart` keeps its state per call, so a second call in
   * here would start and end something the parent knows nothing of.
   */
  part: ReturnType<typeof useTakingPart>;
  isWaiting: boolean;
};

/** Before a call: the rules and the way into the queue, then the wait for a partner. */
export function Lobby({ roulette, part, isWaiting }: LobbyProps) {
  const { t } = useTexts();
  const { data: state, error, isPending, refetch } = roulette;
  // Compared with `false` because the state is undefined until it has been read, and that must not
  // be announced as unavailable.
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
        {isWaiting ? t('roulette.waiting.body', { count: state?.waiting_count ?? 0 }) : intro}
      </AppText>
      {isWaiting ? (
        <Button variant="secondary" label={t('roulette.stopSearch')} onPress={part.end} testID="roulette-stop-search" />
      ) : (
        <>
          <View style={layout.stackXs}>
            {RULES.map((rule) => (
              <AppText key={rule} variant="caption">{`•  ${t(`roulette.rules.${rule}`)}`}</AppText>
            ))}
          </View>
          <Button
            label={t('roulette.start')}
            onPress={part.start}
            disabled={error !== null || isUnavailable}
            loading={part.isStarting || isPending}
            testID="roulette-start"
          />
        </>
      )}
      <FormError text={part.startError && (refusalIn(part.startError) ?? t('roulette.error'))} style={styles.error} />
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
