/*
 * Loads the cost rows and passes those of one truck or trailer to the editor, together with
 * whether a payment on it is running now.
 */
import { useEarlierWrite } from '@/core/api/useEarlierWrite';
import { FailedCard } from '@/core/screen/FailedCard';
import { useNow } from '@/core/screen/useNow';
import { radius, Skeleton } from '@/kit';
import { equipmentKeys } from '../keys';
import { useCosts } from '../queries';
import type { OwnUnit } from '../records';
import { costsOfUnit } from './costRecords';
import { isPaymentActive } from './economics';
import { UnitCostsEditor } from './UnitCostsEditor';

/** No slot is offered before the rows are known: one that only looks empty would get a second row. */
export function CostsSection({ own: { type, unit } }: { own: OwnUnit }) {
  const read = useCosts();
  const { data, error, refetch } = read;
  const now = useNow();
  // Also holds the editor back while an earlier write to these rows still has to show in the read.
  const isWaiting = useEarlierWrite(equipmentKeys.costRows, read);
  // An error takes over only when the editor can't be shown; rows that are already there stay on
  // screen after a failed refresh.
  if (!data || isWaiting)
    return error ? <FailedCard error={error} onRetry={refetch} /> : <Skeleton height={220} radius={radius.card} />;
  return (
    <UnitCostsEditor
      rows={costsOfUnit(data, unit.ulid)}
      owner={{ type, ulid: unit.ulid }}
      truck={type === 'truck' ? unit : null}
      financed={isPaymentActive(unit, type === 'truck', now)}
    />
  );
}
