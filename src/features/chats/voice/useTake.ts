import { useNavigation } from 'expo-router';
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { whileSignedIn } from '@/core/api/signIn';
import { useUnsavedWork } from '@/core/form/unsavedWork';
import { useTexts } from '@/i18n/i18n';
import { useRecorder } from '@/platform/audio/useRecorder';
import { onForegroundChange } from '@/platform/device/foreground';
import { showDialog } from '@/platform/ui/dialogs';
import type { ChatAttachment } from '../team/records';
import { showNotSent } from '../thread/notSent';

const TICK_MS = 250;

/** Records one voice message at a time, and only while the user can see that it does. */
export function useTake(onSent: (attachment: ChatAttachment) => void) {
  const { t } = useTexts();
  const recorder = useRecorder();
  const navigation = useNavigation();
  const startedAt = useRef<number | null>(null);
  /** In milliseconds; null while nothing is recorded. */
  const [elapsed, setElapsed] = useState<number | null>(null);
  const isRecording = elapsed !== null;
  useUnsavedWork(isRecording);

  async function start() {
    const outcome = await recorder.start();
    if (outcome === 'refused')
      showDialog({ title: t('chats.voiceUnavailableTitle'), message: t('chats.micPermission') });
    if (outcome !== 'recording') return;
    startedAt.current = Date.now();
    setElapsed(0);
  }

  async function finish(send: boolean) {
    const began = startedAt.current;
    startedAt.current = null;
    setElapsed(null);
    if (!send) return recorder.discard();
    if (began === null) return;
    const uri = await whileSignedIn(recorder.finish());
    if (uri) onSent({ type: 'voice', uri, duration_ms: Date.now() - began });
    else showNotSent(null);
  }

  const end = useEffectEvent((send: boolean) => void finish(send));

  // Another screen can open over the thread without closing it.
  useEffect(() => navigation.addListener('blur', () => end(false)), [navigation]);

  useEffect(() => {
    if (!isRecording) return;
    const timer = setInterval(() => {
      if (startedAt.current !== null) setElapsed(Date.now() - startedAt.current);
    }, TICK_MS);
    // The phone would go on recording behind the app's lock. What was said until then is kept.
    const stopListening = onForegroundChange((state) => state === 'background' && end(true));
    return () => {
      clearInterval(timer);
      stopListening();
    };
  }, [isRecording]);

  return { elapsed, start, finish };
}
