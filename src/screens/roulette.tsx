/*
 * Runs the screen for voice calls between randomly paired users. Whether the user takes part
 * controls the roulette query, and its status picks what is drawn: the lobby, a live voice room,
 * or a plain call card while connecting or after the end. Moving on and ending are shared by the
 * header and the body, so the buttons in both places act alike.
 */
import { ScrollView, StyleSheet } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { showFailure } from '@/core/form/failures';
import { useCloseScreen } from '@/core/screen/useCloseScreen';
import { CallCard } from '@/features/community/roulette/CallCard';
import { EndButton, NextPill } from '@/features/community/roulette/callButtons';
import { LiveCall } from '@/features/community/roulette/LiveCall';
import { Lobby } from '@/features/community/roulette/Lobby';
import { PartnerButtons } from '@/features/community/roulette/PartnerButtons';
import { useNextRoulette, useRoulette, useTakingPart } from '@/features/community/roulette/queries';
import { RouletteHeader } from '@/features/community/roulette/RouletteHeader';
import { VoiceRoom } from '@/features/community/roulette/VoiceRoom';
import { useTexts } from '@/i18n/i18n';
import { Screen, spacing, useSecondTap } from '@/kit';

export default function RouletteScreen() {
  const { t } = useTexts();
  const { bottom } = useSafeAreaInsets();
  const part = useTakingPart();
  const next = useNextRoulette();
  const roulette = useRoulette(part.takesPart);
  // The defaults cover a query without data. They replace only undefined, so a null session stays
  // null and is guarded below.
  const { session = null, voice = null, online_count = 0 } = roulette.data ?? {};
  // Data may still be held from an earlier call after the user has stopped taking part. Checking
  // takesPart first turns that into `idle`, which brings back the lobby.
  const status = (part.takesPart && roulette.data?.status) || 'idle';
  const name = session?.partner.display_name ?? '';
  const tap = useSecondTap();
  function moveOn() {
    // The next partner may be there before the second tap of a pair, which would hang up on them.
    if (tap.isSecond()) return;
    // Marks the accepted tap before the request goes out, so that the check above has something to
    // compare a quick repeat with.
    tap.began();
    // The failure is shown by onError, and the empty catch then settles the promise. Without it, a
    // button that ignores the result would leave an unhandled rejection.
    return next.mutateAsync(undefined, { onError: showFailure }).catch(() => {});
  }
  // Resetting the mutation clears the outcome of the last move to a partner, so an old error or
  // pending state does not outlive the call.
  function end() {
    part.end();
    next.reset();
  }
  const hasEnded = status === 'ended';
  // An ended call still counts as paired, which keeps the partner's card and the button for the
  // next one on screen. `chatting` without a voice shows the same card as connecting, and
  // `waiting` goes to the lobby. The voice room is keyed by its room, so a new room mounts afresh.
  const isPaired = status === 'chatting' || hasEnded;

  return (
    <Screen>
      <RouletteHeader online={roulette.data ? online_count : null} onBack={useCloseScreen()}>
        {isPaired ? <PartnerButtons session={session} onNext={moveOn} onEnd={end} /> : null}
      </RouletteHeader>
      <ScrollView
        keyboardShouldPersistTaps="handled"
        contentContainerStyle={[styles.body, { paddingBottom: bottom + spacing.lg }]}
      >
        {status === 'chatting' && voice ? (
          <VoiceRoom key={voice.room} voice={voice}>
            <LiveCall session={session} onNext={moveOn} onEnd={end} busy={next.isPending} />
          </VoiceRoom>
        ) : isPaired ? (
          <CallCard
            partner={session?.partner}
            subtitle={hasEnded ? t('roulette.ended', { name }) : t('roulette.connecting')}
            testID={hasEnded ? 'roulette-ended' : 'roulette-call'}
          >
            <EndButton onPress={end} />
            <NextPill onPress={moveOn} disabled={next.isPending} />
          </CallCard>
        ) : (
          <Lobby roulette={roulette} part={part} isWaiting={status === 'waiting'} />
        )}
      </ScrollView>
    </Screen>
  );
}

const styles = StyleSheet.create({
  body: { flexGrow: 1, justifyContent: 'center', paddingHorizontal: spacing.screen, paddingTop: spacing.screen },
});
