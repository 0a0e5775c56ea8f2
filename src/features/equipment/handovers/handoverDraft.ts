import { checkDate } from '@/core/form/typedDate';
import type { Translate } from '@/i18n/i18n';
import { dollarsToCents } from '@/kit';
import type { PickedImage } from '@/media/picked';
import type { UnitRef } from '@/wallet/records';
import { checkAmount, checkMiles, mistakesIn, quantityOf } from '../editing/typedFields';
import type { HandoverCondition, HandoverInput } from './handovers';

/** `id` keeps a card's fields with their item when one above it is removed. */
export type ItemDraft = {
  id: number;
  name: string;
  serial: string;
  inventory: string;
  value: string;
  condition: HandoverCondition;
};

/** The texts have the names of the server's fields, so that a refusal finds its own. */
type HandoverDraft = {
  driver_name: string;
  handed_on: string;
  odometer: string;
  photos: PickedImage[];
  items: ItemDraft[];
};

export const NO_HANDOVER: HandoverDraft = { driver_name: '', handed_on: '', odometer: '', photos: [], items: [] };

export const addItem = (items: ItemDraft[]): ItemDraft[] => [
  ...items,
  { id: (items.at(-1)?.id ?? 0) + 1, name: '', serial: '', inventory: '', value: '', condition: 'used' },
];

/** An item without a name is not sent. */
const isNamed = ({ name }: ItemDraft) => name.trim() !== '';

export const valueMistake = (item: ItemDraft, t: Translate) =>
  isNamed(item) ? mistakesIn(item, { value: checkAmount }, t)?.value : undefined;

export function handoverMistakes(draft: HandoverDraft, t: Translate) {
  const own = mistakesIn(draft, { handed_on: checkDate, odometer: checkMiles }, t);
  const items = draft.items.map((item) => valueMistake(item, t)).find(Boolean);
  return items ? { ...own, items } : own;
}

/** All but the photos, for a draft without mistakes. */
export const handoverInput = (draft: HandoverDraft, unit: UnitRef): Omit<HandoverInput, 'photos'> => ({
  equipableType: unit.type,
  equipableUlid: unit.ulid,
  driverName: draft.driver_name.trim(),
  handedOn: draft.handed_on.trim(),
  odometer: quantityOf(draft.odometer),
  notes: null,
  items: draft.items.filter(isNamed).map(({ name, serial, inventory, value, condition }) => ({
    name: name.trim(),
    serialNumber: serial.trim() || null,
    inventoryNo: inventory.trim() || null,
    costCents: dollarsToCents(value),
    condition,
  })),
});
