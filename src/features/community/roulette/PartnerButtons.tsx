import { useQueryClient } from '@tanstack/react-query';
import { hasRefused } from '@/core/api/errors';
import { askToConfirm } from '@/core/form/askToConfirm';
import { failureText, showFailure } from '@/core/form/failures';
import { useWhileMounted } from '@/core/form/useWhileMounted';
import { useTexts } from '@/i18n/i18n';
import { Ban, Flag, HeaderButton, useOneAtATime } from '@/kit';
import { randomUuid } from '@/platform/security/random';
import { showDialog } from '@/platform/ui/dialogs';
import { blockRoulettePartner, fetchRoulette, type RouletteState } from './api';
import { carryOut, useMarkPairing, useReportRoulettePartner } from './queries';

type PartnerButtonsProps = { session: RouletteState['session']; onNext: () => void; onEnd: () => void };

/** What the user can do about the partner, for the header. Shown only while there is one. */
export function PartnerButtons({ session, onNext, onEnd }: PartnerButtonsProps) {
  const { t } = useTexts();
  const name = session?.partner.display_name ?? '';
  const client = useQueryClient();
  const { mutateAsync: report } = useReportRoulettePartner();
  const markPairing = useMarkPairing();
  // Moving on after the end of the call would put the user back into the queue unseen.
  const moveOnIfShown = useWhileMounted(onNext);

  const ask = (what: 'report' | 'block', message = t(`roulette.${what}.body`)) =>
    askToConfirm({ title: t(`roulette.${what}.title`, { name }), message, action: t(`roulette.${what}.confirm`) });
  const showEnded = () => showDialog({ title: t('common.error'), message: t('roulette.ended', { name }) });

  const confirmReport = useOneAtATime(async () => {
    const isSamePairing = markPairing();
    if (!(await ask('report'))) return;
    // It would hit the next partner.
    if (!isSamePairing()) return showEnded();
    await report(undefined).then(() => {
      showDialog({ title: t('roulette.report.done') });
      if (isSamePairing()) moveOnIfShown();
    }, showFailure);
  });

  /** Holds up the next call until the request is through or given up: it could bring the same partner. */
  const insist = (send: () => Promise<RouletteState>): Promise<RouletteState> =>
    send().catch(async (failure) => {
      if (hasRefused(failure)) showFailure(failure);
      else if (await ask('block', failureText(failure, t))) return insist(send);
      throw failure;
    });

  async function block(): Promise<RouletteState> {
    const repeatKey = randomUuid();
    // An earlier "Next" may have brought somebody else.
    const state = await insist(fetchRoulette);
    if (state.session?.ulid === session?.ulid) return insist(() => blockRoulettePartner(repeatKey));
    showEnded();
    return state;
  }

  const confirmBlock = useOneAtATime(async () => {
    if (!(await ask('block'))) return;
    // Takes its turn before the leave, which would take the partner away.
    carryOut(client, block).catch(() => {});
    onEnd();
  });

  return (
    <>
      <HeaderButton
        icon={Flag}
        iconSize={18}
        label={t('roulette.report.action')}
        onPress={confirmReport}
        testID="roulette-report"
      />
      <HeaderButton
        icon={Ban}
        iconSize={18}
        label={t('roulette.block.action')}
        onPress={confirmBlock}
        testID="roulette-block"
      />
    </>
  );
}
