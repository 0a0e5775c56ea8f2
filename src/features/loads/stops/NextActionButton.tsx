/*
 * Turns one swipe into the reports of a step. `nextStep` works out from the load what is due;
 * `confirm` first asks about a missing BOL where a leg is leaving, and `report` then puts the
 * status changes into the offline queue. Where the step ends a leg, a prompt for the POD photo
 * follows. Both prompts open the upload screen for the leg concerned, which may be another load of
 * the trip than the one passed in.
 */
import type { StyleProp, ViewStyle } from 'react-native';
import { useRouter } from '@/core/screen/useRouter';
import { type TextKey, useTexts } from '@/i18n/i18n';
import { SwipeToConfirm } from '@/kit';
import { offlineQueue } from '@/outbox/offlineQueue';
import { askDialog, type DialogButton } from '@/platform/ui/dialogs';
import { waitingFiles } from '../documents/loadFiles';
import type { Load } from '../records';
import { hasDocument } from './checklist';
import { type NextStep, nextStep, stepLabel } from './nextStep';
import { usePassTripStop } from './usePassTripStop';

/** The swipe that reports the next step of a load or trip; nothing when none is due. */
export function NextActionButton({ load, style }: { load: Load; style?: StyleProp<ViewStyle> }) {
  const { t } = useTexts();
  const router = useRouter();
  const passTripStop = usePassTripStop();
  const step = nextStep(load);
  if (!step) return null;

  const photograph = (label: TextKey, type: 'bol' | 'pod', leg: NonNullable<NextStep['ending']>): DialogButton => ({
    text: t(label),
    onPress: () => {
      const loadNumber = leg.load_number ?? '';
      const params = { loadUlid: leg.ulid, loadNumber, defaultType: type, lockType: '1', autoCapture: '1' };
      router.push({ pathname: '/upload', params });
    },
  });
  const cancel = { text: t('common.cancel'), style: 'cancel' } as const;

  const report = () => {
    // One swipe can report several legs. `taken` is the rest of the report, without its load.
    for (const { load: leg, ...taken } of step.reports) {
      if (leg.ulid) offlineQueue.enqueueStatus({ ...taken, loadUlid: leg.ulid, loadNumber: leg.load_number ?? null });
    }
    // No leg has a report to send here, so the stop itself is marked as passed; otherwise the
    // swipe would change nothing.
    if (step.tripStop !== null && step.reports.length === 0) {
      passTripStop(load.ulid, step.tripStop, step.verb === 'depart' ? 'departed' : 'arrived');
    }
    // The reports are queued by now, so closing the prompt takes nothing back.
    if (!step.ending) return;
    void askDialog({
      title: t('loads.podPromptTitle'),
      message: t('loads.podPromptBody'),
      buttons: [cancel, photograph('documents.addPhoto', 'pod', step.ending)],
    });
  };

  const confirm = () => {
    const { leaving } = step;
    // Where the question is asked, nothing is queued before the answer. Cancelling or going to
    // take the photo reports nothing, so the step has to be swiped again; leaving anyway reports
    // it.
    if (!leaving || hasBol(load, leaving.ulid)) return report();
    void askDialog({
      title: t('checklist.noBolTitle'),
      message: t('checklist.noBolBody'),
      buttons: [
        cancel,
        photograph('checklist.addBol', 'bol', leaving),
        { text: t('checklist.leaveAnyway'), style: 'destructive', onPress: report },
      ],
    });
  };

  return <SwipeToConfirm label={stepLabel(step, t)} onConfirm={confirm} containerStyle={style} testID="next-action" />;
}

/** One that has been photographed counts, also while it waits for a signal. */
const hasBol = (load: Load, legUlid: string) =>
  hasDocument(load, legUlid, 'bol') ||
  waitingFiles(legUlid, offlineQueue.getItems(), (type) => type === 'bol').length > 0;
