import { useState } from 'react';
import { inTurn } from '@/core/api/turns';
import { type RecordRequests, recordWriter } from '@/core/form/recordWriter';
import type { UnitRef } from '@/wallet/records';
import { useCreateCost, useDeleteCost, useUpdateCost } from '../mutations';
import { useFetchCosts } from '../queries';
import type { Cost, CostInput } from './costRecords';
import { findRowToRenew } from './slots';

export type CostFormProps = {
  /** The row as it is now; none for a new one. */
  cost: Cost | undefined;
  owner: UnitRef;
  onClosed: () => void;
};

/** The ways to write one cost. A new one changes the row that another form, or a lost answer, has made for it. */
function useCostRequests(old?: Cost) {
  const fetchRows = useFetchCosts();
  const { mutateAsync: create } = useCreateCost();
  const { mutateAsync: update } = useUpdateCost();
  const { mutateAsync: remove } = useDeleteCost();
  return {
    create: (body: CostInput, repeatKey: string) =>
      inTurn(`new cost of ${body.equipable}`, async () => {
        const row = await findRowToRenew(body, fetchRows, old);
        return row ? update({ ulid: row.ulid, body }) : create({ body, repeatKey });
      }),
    update,
    remove,
  };
}

/** Gives the row as it was when its sheet opened, and the ways to write it. */
export function useCostWriter(cost: Cost | undefined) {
  const requests = useCostRequests(cost);
  const [writer] = useState(() => costWriter(cost, requests));
  return writer;
}

function costWriter(row: Cost | undefined, requests: RecordRequests<CostInput, Cost>) {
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

/** For a form that adds an insurance paper: writes its premium, which takes the place of the last one. */
export function usePremiumWriter() {
  const { create } = useCostRequests();
  const [write] = useState(() => recordWriter<CostInput, Cost>(null, { create }));
  return write;
}
