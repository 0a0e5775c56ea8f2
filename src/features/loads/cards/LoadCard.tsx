/*
 * Maps one hydrated load onto the shared list card and decides what the badge says, whether the
 * price is green and whether the pay week shows. The outcome rests on the showPayment flag, on
 * whether the load was called off and on whether it has a statement.
 */
import { statementStatusLabel, statementStatusTone } from '@/features/money/statementStatus';
import { useTexts } from '@/i18n/i18n';
import { Badge } from '@/kit';
import type { HydratedLoad } from '../hydrateLoad';
import { statusLabel, statusTone } from '../labels';
import { isCalledOff } from '../selectLoads';
import { LoadListCard } from './LoadListCard';

type LoadCardProps = {
  load: HydratedLoad;
  onInfo: () => void;
  /** Shows the status of the pay instead of the load's own, unless the load was called off. */
  showPayment?: boolean | undefined;
  testID: string;
};

export function LoadCard({ load, onInfo, showPayment = false, testID }: LoadCardProps) {
  const { t } = useTexts();
  const { status, statement, weekNumber } = load;
  const isOff = isCalledOff(load);
  // Some called-off loads are paid all the same: those have a statement.
  const isPaid = showPayment && (statement !== null || !isOff);

  // The order of the checks matters: a called-off load keeps its own status even when it has a
  // statement, so its price can be green while the badge says it was cancelled. A delivered load
  // without a statement reads as awaiting one.
  const badge = () => {
    if (!showPayment || isOff) return <Badge tone={statusTone(status)}>{statusLabel(status, t)}</Badge>;
    if (!statement) return <Badge>{t('loads.payment.awaiting')}</Badge>;
    return <Badge tone={statementStatusTone(statement.status)}>{statementStatusLabel(statement.status, t)}</Badge>;
  };

  return (
    <LoadListCard
      number={load.loadNumber}
      status={badge()}
      origin={load.origin}
      destination={load.destination}
      rateCents={load.rateCents}
      miles={load.totalMiles}
      deadheadMiles={load.deadheadMiles}
      rpmCents={load.rpmCents}
      paid={isPaid}
      week={isPaid && weekNumber !== null ? t('loads.period.week', { n: weekNumber }) : null}
      onPress={onInfo}
      testID={testID}
    />
  );
}
