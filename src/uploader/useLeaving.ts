import { useNavigation } from 'expo-router';
import { usePreventRemove } from 'expo-router/react-navigation';
import { useEffect, useEffectEvent, useRef } from 'react';
import { askToConfirm } from '@/core/form/askToConfirm';
import { useUnsavedWork } from '@/core/form/unsavedWork';
import { useSession } from '@/core/session/useSession';
import { useTexts } from '@/i18n/i18n';

type Leave = () => void;

/**
 * Asks before the user leaves files behind that were not uploaded. Who leaves while they are being prepared leaves as
 * soon as they are queued: should that fail, they would be lost. Gives what to call before a screen closes by itself.
 */
export function useLeaving(fileCount: number, isPreparing: boolean): () => void {
  const { t } = useTexts();
  const navigation = useNavigation();
  const isSignedIn = useSession().status === 'ready';
  const isHeld = fileCount > 0 || isPreparing;
  const waiting = useRef<Leave | null>(null);
  const isFree = useRef(false);
  const question = useRef<AbortController>(null);
  useUnsavedWork(isHeld);

  const ask = async (leave: Leave) => {
    question.current = new AbortController();
    const { signal } = question.current;
    const texts = { title: t('upload.discardTitle'), message: t('upload.discardBody', { count: fileCount }) };
    const answers = { action: t('upload.discard'), refusal: t('upload.keepEditing') };
    if (await askToConfirm({ ...texts, ...answers, signal })) leave();
  };

  usePreventRemove(isHeld && isSignedIn, ({ data }) => {
    const leave = () => navigation.dispatch(data.action);
    if (isFree.current) leave();
    else if (isPreparing) waiting.current = leave;
    else void ask(leave);
  });

  const goOn = useEffectEvent(() => {
    if (fileCount === 0) waiting.current?.();
    waiting.current = null;
  });
  useEffect(() => {
    if (!isPreparing) goOn();
  }, [isPreparing]);

  // A form that stays open begins anew.
  useEffect(() => {
    if (fileCount === 0) isFree.current = false;
  }, [fileCount]);

  return () => {
    isFree.current = true;
    // The screen closes behind the question: leaving would then close the next one.
    question.current?.abort();
  };
}
