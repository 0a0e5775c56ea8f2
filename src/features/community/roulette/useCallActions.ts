/*
 * Gathers what can be done during a call, moving on, ending, reporting and blocking, in one hook,
 * with pending flags for the first two. Report and block both go through `confirm`, which gives
 * true only if the user agreed and the pairing still stands. A report that gets through leads on
 * to the next partner; a block sends just its own request.
 */
import { askToConfirm } from '@/core/form/askToConfirm';
import { showFailure } from '@/core/form/failures';
import { useWhileMounted } from '@/core/form/useWhileMounted';
import { useTexts } from '@/i18n/i18n';
import { useOneAtATime } from '@/kit';
import { showDialog } from '@/platform/ui/dialogs';
import {
  useBlockRoulettePartner,
  useLeaveRoulette,
  useMarkPairing,
  useNextRoulette,
  useReportRoulettePartner,
} from './queries';

/** What the user can do about the partner of this name. Every failure is said. */
export function useCallActions(name: string) {
  const { t } = useTexts();
  const next = useNextRoulette();
  const leave = useLeaveRoulette();
  const { mutateAsync: block } = useBlockRoulettePartner();
  const { mutateAsync: report } = useReportRoulettePartner();
  const markPairing = useMarkPairing();
  const moveOn = () => next.mutateAsync().catch(showFailure);
  // With the screen closed, it would put the user back into the queue unseen.
  const moveOnIfShown = useWhileMounted(moveOn);

  async function confirm(what: 'report' | 'block') {
    // Noted before the question is asked, since the partner can change while the dialog is open.
    const isSamePairing = markPairing();
    const isConfirmed = await askToConfirm({
      title: t(`roulette.${what}.title`, { name }),
      message: t(`roulette.${what}.body`),
      action: t(`roulette.${what}.confirm`),
    });
    // Declining gives a silent false, and agreeing with the pairing intact gives true. Only
    // agreeing too late goes on to the message.
    if (!isConfirmed || isSamePairing()) return isConfirmed;
    // It would hit the next partner.
    showDialog({ title: t('common.error'), message: t('roulette.ended', { name }) });
    return false;
  }

  const confirmReport = useOneAtATime(async () => {
    if (!(await confirm('report'))) return;
    // A second mark, for the time the report is on its way: if the pairing has changed by its
    // answer, moving on would drop somebody else.
    const isSamePairing = markPairing();
    await report(undefined).then(() => {
      showDialog({ title: t('roulette.report.done') });
      if (isSamePairing()) moveOnIfShown();
    }, showFailure);
  });

  const confirmBlock = useOneAtATime(async () => {
    if (await confirm('block')) await block().catch(showFailure);
  });

  const end = () => leave.mutateAsync().catch(showFailure);
  return { moveOn, end, confirmReport, confirmBlock, isMovingOn: next.isPending, isEnding: leave.isPending };
}
