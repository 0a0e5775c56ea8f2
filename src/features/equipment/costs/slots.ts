import type { Cost } from './costRecords';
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
export const isSlot = (category: string) => FIXED_COST_SLOTS.some((slot) => slot === category);
const isOutsideSlots = ({ category }: Cost) => !isSlot(category);

/** A slot takes the first row of its category, else the only row whose label names it. */
export function resolveSlots(rows: Cost[]): Partial<Record<CostSlot, Cost>> {
  const slots: Partial<Record<CostSlot, Cost>> = {};
  for (const slot of FIXED_COST_SLOTS) {
    const named = rows.filter((row) => isOutsideSlots(row) && slotForLabel(row.label) === slot);
    const row = rows.find(({ category }) => category === slot) ?? (named.length === 1 ? named[0] : undefined);
    if (row) slots[slot] = row;
  }
  return slots;
}

/** The user's own expenses: the rows that belong to no slot. */
export function customRows(rows: Cost[]): Cost[] {
  const taken = Object.values(resolveSlots(rows));
  return rows.filter((row) => isOutsideSlots(row) && !taken.includes(row));
}
