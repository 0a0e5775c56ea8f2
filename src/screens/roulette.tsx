import { ScrollView, StyleSheet } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useCloseScreen } from '@/core/screen/useCloseScreen';
import { CallCard } from '@/features/community/roulette/CallCard';
import { EndButton, NextPill } from '@/features/community/roulette/callButtons';
import { LiveCall } from '@/features/community/roulette/LiveCall';
import { Lobby } from '@/features/community/roulette/Lobby';
import { useLeaveOnClose, useRoulette } from '@/features/community/roulette/queries';
import { RouletteHeader } from '@/features/community/roulette/RouletteHeader';
import { useCallActions } from '@/features/community/roulette/useCallActions';
import { VoiceRoom } from '@/features/community/roulette/VoiceRoom';
import { useTexts } from '@/i18n/i18n';
import { Screen, spacing } from '@/kit';

export default function RouletteScreen() {
  const { t } = useTexts();
  const { bottom } = useSafeAreaInsets();
  const roulette = useRoulette();
  const { status = 'idle', session = null, voice = null, online_count = 0 } = roulette.data ?? {};
  const name = session?.partner.display_name ?? '';
  const { moveOn, end, confirmReport, confirmBlock, isMovingOn, isEnding } = useCallActions(name);
  useLeaveOnClose();
  const hasEnded = status === 'ended';
  const isPaired = status === 'chatting' || hasEnded;

  return (
    <Screen>
      <RouletteHeader
        online={roulette.isLoadingError ? null : online_count}
        isPaired={isPaired}
        onBack={useCloseScreen()}
        onReport={confirmReport}
        onBlock={confirmBlock}
      />
      <ScrollView
        keyboardShouldPersistTaps="handled"
        contentContainerStyle={[styles.body, { paddingBottom: bottom + spacing.lg }]}
      >
        {status === 'chatting' && voice ? (
          <VoiceRoom key={voice.room} voice={voice}>
            <LiveCall session={session} onNext={moveOn} onEnd={end} busy={isMovingOn || isEnding} />
          </VoiceRoom>
        ) : isPaired ? (
          <CallCard
            partner={session?.partner}
            subtitle={hasEnded ? t('roulette.ended', { name }) : t('roulette.connecting')}
            testID={hasEnded ? 'roulette-ended' : 'roulette-call'}
          >
            <EndButton onPress={end} />
            <NextPill onPress={moveOn} disabled={isMovingOn} />
          </CallCard>
        ) : (
          <Lobby roulette={roulette} />
        )}
      </ScrollView>
    </Screen>
  );
}

const styles = StyleSheet.create({
  body: { flexGrow: 1, justifyContent: 'center', paddingHorizontal: spacing.screen, paddingTop: spacing.screen },
});
