import type { UnitRef } from '@/wallet/records';
import type { Cost, CostInput } from './costRecords';
import { type CostUnit, costUnitFields } from './costUnits';
import type { CostSlot } from './slots';

/** What a form has to say about a row. */
type CostEntry = { unit: CostUnit; amount: number } & Pick<CostInput, 'starts_on' | 'ends_on'>;

/** The row that a sheet edits, if there is one yet, and the truck or trailer that it belongs to. */
type Place = { row: Cost | undefined; owner: UnitRef };

/** A row keeps its category; a new one gets the given one. */
function costBody({ row, owner }: Place, category: string, label: string | null, entry: CostEntry): CostInput {
  const { unit, ...fields } = entry;
  return {
    category: row?.category || category,
    label,
    ...costUnitFields(unit, row),
    ...fields,
    active: true,
    equipable_type: owner.type,
    equipable: owner.ulid,
  } satisfies Record<Exclude<keyof CostInput, keyof CostEntry>, unknown>;
}

/** A row keeps its label, or it might fall out of its slot, or into that of another policy. */
export const slotBody = (place: Place, slot: CostSlot, label: string, entry: CostEntry): CostInput =>
  costBody(place, slot, place.row?.label || label, entry);

export const customBody = (place: Place, label: string, entry: CostEntry): CostInput =>
  costBody(place, 'other', label, entry);
