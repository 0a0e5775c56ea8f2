/*
 * Draws a running call: the partner's card with the mute, end and next buttons. The state of the
 * connection comes from the surrounding `VoiceRoom` through `useCallState`, the session and both
 * ways out come from the parent. A clock of its own drives the duration under the name.
 */
import { useEffect, useState } from 'react';
import { useTexts } from '@/i18n/i18n';
import { Mic, MicOff } from '@/kit';
import type { RouletteState } from './api';
import { CallCard } from './CallCard';
import { EndButton, NextPill, RoundButton } from './callButtons';
import { callTime } from './callTime';
import { useCallState } from './VoiceRoom';

type LiveCallProps = { session: RouletteState['session']; onNext: () => unknown; onEnd: () => unknown; busy: boolean };

export function LiveCall({ session, onNext, onEnd, busy }: LiveCallProps) {
  const { t } = useTexts();
  const { connected, partnerInRoom, partnerSpeaking, muted, toggleMute } = useCallState();
  const [now, setNow] = useState(Date.now);
  useEffect(() => {
    // Redraws once a second, so the duration moves on between polls. The clock is read anew at
    // each tick, so late ticks don't add up.
    const timer = setInterval(() => setNow(Date.now()), 1000);
    return () => clearInterval(timer);
  }, []);
  return (
    <CallCard
      partner={session?.partner}
      subtitle={connected && partnerInRoom ? callTime(session?.started_at, now) : t('roulette.connecting')}
      isSpeaking={partnerSpeaking}
      testID="roulette-call"
    >
      <RoundButton
        icon={muted ? MicOff : Mic}
        tone={muted ? 'active' : 'plain'}
        label={t(muted ? 'roulette.unmute' : 'roulette.mute')}
        onPress={toggleMute}
        testID="roulette-mute"
      />
      <EndButton onPress={onEnd} />
      <NextPill onPress={onNext} disabled={busy} />
    </CallCard>
  );
}
