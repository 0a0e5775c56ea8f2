import { useQueryClient } from '@tanstack/react-query';
import { useState } from 'react';
import { inTurn } from '@/core/api/turns';
import { type RecordRequests, recordWriter } from '@/core/form/recordWriter';
import { useTexts } from '@/i18n/i18n';
import { formatCents } from '@/kit';
import { askDialog } from '@/platform/ui/dialogs';
import type { UnitRef } from '@/wallet/records';
import { equipmentKeys } from '../keys';
import { useCreateCost, useDeleteCost, useUpdateCost } from '../mutations';
import { useFetchCosts } from '../queries';
import type { Cost, CostInput } from './costRecords';
import { costUnitOf, rateText } from './costUnits';
import { findRowToRenew, rowsLike } from './slots';

export type CostFormProps = {
  /** The row as it is now; none for a new one. */
  cost: Cost | undefined;
  owner: UnitRef;
  onClosed: () => void;
};

/** One after the other, since each looks for the row that the one before has made. */
const turnOf = ({ equipable }: CostInput) => `new cost of ${equipable}`;

/**
 * The ways to write one cost. A new one changes the row that another form, or a lost answer, has made for it, but none
 * of the `others`.
 */
function useCostRequests(old?: Cost, others?: ReadonlySet<string>) {
  const fetchAll = useFetchCosts();
  const fetchRows = async () => (await fetchAll()).filter(({ ulid }) => !others?.has(ulid));
  const { mutateAsync: create } = useCreateCost();
  const { mutateAsync: update } = useUpdateCost();
  const { mutateAsync: remove } = useDeleteCost();
  return {
    create: (body: CostInput, repeatKey: string) =>
      inTurn(turnOf(body), async () => {
        const row = await findRowToRenew(body, fetchRows, old);
        return row ? update({ ulid: row.ulid, body }) : create({ body, repeatKey });
      }),
    update,
    remove,
  };
}

/** Gives the row as it was when its sheet opened, and the ways to write it. */
export function useCostWriter(cost: Cost | undefined) {
  const client = useQueryClient();
  // What stood beside an edited row, such as another policy's premium, never takes its place.
  const [others] = useState(() => {
    const rows = client.getQueryData<Cost[]>(equipmentKeys.costRows) ?? [];
    return new Set(cost && rows.flatMap(({ ulid }) => (ulid === cost.ulid ? [] : ulid)));
  });
  const requests = useCostRequests(cost, others);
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

/** For a form that adds an insurance paper: asks which premium the new one replaces, and writes it. */
export function usePremiumWriter() {
  const { t, language } = useTexts();
  const fetchRows = useFetchCosts();
  /** The premiums of other policies. */
  const [others] = useState(() => new Set<string>());
  const [settled] = useState(() => new Set<CostInput['label']>());
  const { create } = useCostRequests(undefined, others);
  const [save] = useState(() => recordWriter<CostInput, Cost>(null, { create }));

  /**
   * False when the user goes back, or has discarded the paper. Asks once for each kind: after a lost answer, this very
   * premium may be stored.
   */
  async function ask(cost: CostInput, discarded: AbortSignal): Promise<boolean> {
    if (settled.has(cost.label)) return true;
    const stored = await inTurn(turnOf(cost), fetchRows).catch((failure) => {
      if (!discarded.aborted) throw failure;
    });
    if (!stored || discarded.aborted) return false;
    const rows = rowsLike(cost, stored);
    const premiums = rows.filter(({ amount }) => amount);
    const buttons = [
      ...premiums.map((row) => ({
        text: costUnitOf(row) === 'per_year' ? formatCents(row.amount, 'USD', language) : rateText(row, t, language),
      })),
      { text: t('equipment.costs.replacesNone') },
      { text: t('common.cancel'), style: 'cancel' as const },
    ];
    const question = { title: t('equipment.costs.replaces'), buttons, signal: discarded };
    const answer = premiums.length > 0 ? await askDialog(question) : 0;
    if (answer === null) return false;
    // One that was emptied in the editor is still a row, and has room for a new premium.
    const replaced = premiums[answer] ?? rows.find(({ amount }) => !amount);
    for (const row of rows) if (row !== replaced) others.add(row.ulid);
    settled.add(cost.label);
    return true;
  }

  return { ask, save };
}
