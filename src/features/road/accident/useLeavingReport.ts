import { useBeforeLeaving } from '@/core/screen/useBeforeLeaving';
import { useTexts } from '@/i18n/i18n';
import { askDialog } from '@/platform/ui/dialogs';
import { accidentDraft } from './draft';

/** Asks before the driver leaves a report that was begun: it waits on the phone, or goes. */
export function useLeavingReport(isBegun: boolean) {
  const { t } = useTexts();

  const ask = (signal: AbortSignal) =>
    askDialog({
      signal,
      title: t('accident.leaveTitle'),
      message: t('accident.leaveBody'),
      buttons: [
        { text: t('accident.finishLater') },
        { text: t('accident.deleteReport'), style: 'destructive', onPress: () => void accidentDraft.discard() },
        { text: t('upload.keepEditing'), style: 'cancel' },
      ],
    });

  useBeforeLeaving(isBegun, async (leave, signal) => {
    if ((await ask(signal)) !== null) leave();
  });
}
