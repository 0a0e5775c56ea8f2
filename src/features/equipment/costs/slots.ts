import { type Cost, type CostInput, costsOfUnit } from './costRecords';
import { ANNUAL_COST_WORDS } from './economics';

/** The costs that have a place of their own in the editor. */
export const FIXED_COST_SLOTS = ['registration', 'insurance', 'hut_2290', 'depreciation'] as const;
export type CostSlot = (typeof FIXED_COST_SLOTS)[number];

/** The first that matches wins: "HVUT insurance" is the tax. */
const SLOT_WORDS: [CostSlot, RegExp][] = [
  ['registration', ANNUAL_COST_WORDS.registration],
  ['hut_2290', ANNUAL_COST_WORDS.hut_2290],
  ['insurance', ANNUAL_COST_WORDS.insurance],
  ['depreciation', /deprec/i],
];

const slotForLabel = (label: string | null) => SLOT_WORDS.find(([, words]) => words.test(label ?? ''))?.[0];
const isSlot = (category: string) => FIXED_COST_SLOTS.some((slot) => slot === category);

/** Damage to the unit is insured by itself, with a row of its own. The words stand in its label in every language. */
const isDamagePolicy = ({ label }: Pick<Cost, 'label'>) => /physical damage|daños físicos/i.test(label ?? '');

/** A slot takes the first row of its category, else the only row whose label names it. */
export function resolveSlots(rows: Cost[]): Partial<Record<CostSlot, Cost>> {
  const slots: Partial<Record<CostSlot, Cost>> = {};
  for (const slot of FIXED_COST_SLOTS) {
    const filed = rows.filter(({ category }) => category === slot);
    const named = rows.filter(({ category, label }) => !isSlot(category) && slotForLabel(label) === slot);
    const row = filed.find((cost) => !isDamagePolicy(cost)) ?? filed[0] ?? (named.length === 1 ? named[0] : undefined);
    if (row) slots[slot] = row;
  }
  return slots;
}

/** The rows that hold the same kind of cost for the same unit. Damage to a unit is a kind of its own. */
export const rowsLike = (cost: CostInput, rows: Cost[]): Cost[] =>
  costsOfUnit(rows, cost.equipable ?? '').filter(
    (row) => row.category === cost.category && isDamagePolicy(row) === isDamagePolicy(cost),
  );

/** The rows that no slot shows: the user's own expenses, and any second row of a slot, which counts as well. */
export function customRows(rows: Cost[]): Cost[] {
  const taken = Object.values(resolveSlots(rows));
  return rows.filter((row) => !taken.includes(row));
}

/**
 * Finds the stored row that this cost replaces, since both would count. An expense of the user's own replaces none.
 * `old` is the edited row, which seems to be gone: only that one is replaced then, or the same cost from another phone.
 */
export async function findRowToRenew(
  cost: CostInput,
  fetchRows: () => Promise<Cost[]>,
  old?: Cost,
): Promise<Cost | undefined> {
  const { category, equipable = '' } = cost;
  if (!old && !isSlot(category)) return undefined;
  const rows = costsOfUnit(await fetchRows(), equipable);
  if (old) {
    const isSameCost = (row: Cost) => row.category === old.category && row.label === old.label;
    return rows.find(({ ulid }) => ulid === old.ulid) ?? rows.find(isSameCost);
  }
  return rowsLike(cost, rows)[0];
}
