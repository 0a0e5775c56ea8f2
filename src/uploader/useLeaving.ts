import { useEffect, useEffectEvent, useRef } from 'react';
import { askToConfirm } from '@/core/form/askToConfirm';
import { useBeforeLeaving } from '@/core/form/useBeforeLeaving';
import { useTexts } from '@/i18n/i18n';

type Leave = () => void;

/**
 * Asks before the user leaves files behind that were not uploaded. Who leaves while they are being prepared leaves as
 * soon as they are queued: should that fail, they would be lost. Gives what to call before a screen closes by itself.
 */
export function useLeaving(fileCount: number, isPreparing: boolean): () => void {
  const { t } = useTexts();
  const waiting = useRef<Leave | null>(null);
  const isFree = useRef(false);

  const ask = async (leave: Leave, signal: AbortSignal) => {
    const texts = { title: t('upload.discardTitle'), message: t('upload.discardBody', { count: fileCount }) };
    const answers = { action: t('upload.discard'), refusal: t('upload.keepEditing') };
    if (await askToConfirm({ ...texts, ...answers, signal })) leave();
  };

  const takeBack = useBeforeLeaving(fileCount > 0 || isPreparing, (leave, signal) => {
    if (isFree.current) leave();
    else if (isPreparing) waiting.current = leave;
    else void ask(leave, signal);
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
    takeBack();
  };
}
