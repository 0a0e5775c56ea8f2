import { useQueryClient } from '@tanstack/react-query';
import { useState } from 'react';
import type { UnitRef } from '@/wallet/records';
import { type RecordRequests, recordWriter } from '../editing/recordWriter';
import { equipmentKeys } from '../keys';
import { useCreateCost, useDeleteCost, useUpdateCost } from '../mutations';
import type { Cost, CostInput } from './costRecords';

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
  // Perhaps only the answer was lost. The row then has to show, or a user who discards would enter it a second time.
  const create: RecordRequests<CostInput>['create'] = (body) =>
    send(body, { onError: () => void client.invalidateQueries({ queryKey: equipmentKeys.costRows }) });
  const { mutateAsync: update } = useUpdateCost();
  const { mutateAsync: remove } = useDeleteCost();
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
