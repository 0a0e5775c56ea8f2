import { useQueryClient } from '@tanstack/react-query';
import { useState } from 'react';
import type { UnitRef } from '@/wallet/records';
import { fetchCosts } from '../api';
import { type RecordRequests, recordWriter } from '../editing/recordWriter';
import { equipmentKeys } from '../keys';
import { useCreateCost, useDeleteCost, useUpdateCost } from '../mutations';
import { type Cost, type CostInput, costsOfUnit } from './costRecords';
import { isSlot } from './slots';

export type CostFormProps = {
  /** The row as it is now; none for a new one. */
  cost: Cost | undefined;
  owner: UnitRef;
  onClosed: () => void;
};

/** Gives the row as it was when its sheet opened, and the ways to write it. */
export function useCostWriter(cost: Cost | undefined) {
  const client = useQueryClient();
  const { mutateAsync: send } = useCreateCost();
  const { mutateAsync: update } = useUpdateCost();
  const { mutateAsync: remove } = useDeleteCost();
  const create: RecordRequests<CostInput>['create'] = async ({ idempotencyKey, ...body }) => {
    // A slot that only looks empty would get a second row, which counts but shows nowhere.
    const isInDoubt = isSlot(body.category) && client.getQueryState(equipmentKeys.costRows)?.isInvalidated;
    const rows = isInDoubt ? costsOfUnit(await fetchCosts(), body.equipable ?? '') : [];
    const made = rows.find(({ category }) => category === body.category);
    if (made) return update({ ulid: made.ulid, body });
    // Perhaps only the answer is lost. The row then has to show, or a user who discards would enter it a second time.
    const onError = () => void client.invalidateQueries({ queryKey: equipmentKeys.costRows });
    return send({ ...body, idempotencyKey }, { onError });
  };
  const [writer] = useState(() => costWriter(cost, { create, update, remove }));
  return writer;
}

function costWriter(row: Cost | undefined, requests: RecordRequests<CostInput>) {
  const write = recordWriter(row?.ulid, requests);
  let hadAmount = Boolean(row?.amount);
  return {
    row,
    /** Null deletes the row. A cost that never had an amount and gets none isn't worth a request. */
    save: async (body: CostInput | null) => {
      hadAmount ||= Boolean(body?.amount);
      if (hadAmount) await write(body);
    },
    remove: () => write(null),
  };
}
