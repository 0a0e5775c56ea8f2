/*
 * Turns the state of the uploader into the text at its foot and the label and action of its
 * button. footerOf decides in a fixed order: a running preparation first, then entries waiting to
 * be uploaded, then the last upload, which statusOf puts into words. Nothing is kept between
 * calls; the state comes in as arguments and the wording from t.
 */
import type { Translate } from '@/i18n/i18n';
import type { UploadBatch, UploaderPhase } from './batch';

type Footer = {
  status: string | null;
  tone: 'good' | 'bad' | 'muted';
  button: string;
  /** What the button does; null while it can do nothing. */
  action: 'upload' | 'retry' | 'leave' | null;
};

type Situation = { phase: UploaderPhase; batch: UploadBatch; fileCount: number; hasType: boolean; isStored: boolean };

/** What the foot of the uploader says and offers. Files added later can be uploaded while the first are being sent. */
export function footerOf({ phase, batch, fileCount, hasType, isStored }: Situation, t: Translate): Footer {
  const uploadCount = t('upload.uploadCount', { count: fileCount });
  if (phase === 'preparing') {
    return { status: t('upload.preparing'), tone: 'muted', button: uploadCount, action: null };
  }
  const status = statusOf(phase, batch, isStored, t);
  // New entries take the button before a failure does: after a failed upload the status still says
  // so, but retry is offered only once fileCount is 0.
  if (fileCount > 0) {
    if (!hasType) return { status: t('upload.chooseType'), tone: 'muted', button: uploadCount, action: null };
    return { ...status, button: uploadCount, action: 'upload' };
  }
  if (phase === 'idle') return { ...status, button: t('documents.upload'), action: null };
  if (phase === 'sending' && batch.failed) return { ...status, button: t('upload.retry'), action: 'retry' };
  return { ...status, button: t('common.done'), action: phase === 'done' ? null : 'leave' };
}

function statusOf(
  phase: UploaderPhase,
  batch: UploadBatch,
  isStored: boolean,
  t: Translate,
): Pick<Footer, 'status' | 'tone'> {
  const { total, delivered, rejected, failed, waitingForNetwork, progress } = batch;
  if (phase === 'done') return { status: t('upload.success'), tone: 'good' };
  if (phase === 'partial') return { status: t('upload.partial', { done: delivered, total }), tone: 'bad' };
  if (phase !== 'sending') return { status: null, tone: 'muted' };
  if (failed) return { status: t('upload.failed'), tone: 'bad' };
  return { status: sendingText(), tone: 'muted' };

  function sendingText() {
    if (waitingForNetwork) return t(isStored ? 'upload.offline' : 'offline.noRoomTitle');
    // The one on its way comes after those already settled: 1 delivered and 0 rejected of 3 gives
    // 2 of 3. The cap keeps current from passing total.
    if (total > 1) return t('upload.uploadingOf', { current: Math.min(delivered + rejected + 1, total), total });
    return progress === null ? t('documents.uploading') : t('upload.uploadingPct', { pct: Math.round(progress * 100) });
  }
}
