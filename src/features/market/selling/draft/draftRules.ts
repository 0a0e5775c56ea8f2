import { joined } from '@/kit';
import { isEquipment } from '../../labels';
import type { SellKind } from '../../records';
import { bodyTypesOf } from '../../taxonomy/lookups';
import type { MarketCategory } from '../../taxonomy/records';
import type { DraftChanges, ListingDraft } from './listingDraft';

export const MAX_LISTING_PHOTOS = 40;

export const hasPeriod = (kind: SellKind | null): boolean => kind === 'equipment_rent' || kind === 'equipment_lease';

/** A new kind comes without a category, and with the period and the condition that fit it. */
export const withKind = (draft: ListingDraft, kind: SellKind): DraftChanges => ({
  kind,
  categoryId: null,
  pricePeriod: hasPeriod(kind) ? (draft.pricePeriod ?? 'week') : null,
  condition: kind === 'service' ? null : (draft.condition ?? 'used'),
});

/** A category that is chosen before any kind brings a kind that it takes: a sale, if it can. */
export function withCategory(draft: ListingDraft, { id, kind_scope }: MarketCategory): DraftChanges {
  const own = kind_scope?.includes('equipment_sale') ? 'equipment_sale' : kind_scope?.[0];
  return { ...withKind(draft, draft.kind ?? own ?? 'equipment_sale'), categoryId: id };
}

/** The changes with the title that they lead to: "2019 FREIGHTLINER Cascadia". */
export function withTitle(draft: ListingDraft, changes: DraftChanges): DraftChanges {
  const { year, make, model } = { ...draft, ...changes };
  return { ...changes, title: joined([year, make.trim().toUpperCase(), model.trim()], ' ') || draft.title };
}

/** The required fields that are empty, in the order of the form. */
export function missingFields(draft: ListingDraft, category: MarketCategory | undefined): (keyof ListingDraft)[] {
  const vehicle = isEquipment(draft) ? (['make', 'model', 'year', 'mileage'] as const) : [];
  const empty = [...vehicle, ...(['country', 'state', 'city', 'title'] as const)].filter(
    (name) => !draft[name]?.trim(),
  );
  // A body type that is left from another category shows as none, and counts as none.
  const bodyTypes = isEquipment(draft) ? bodyTypesOf(category) : [];
  return bodyTypes.length > 0 && !bodyTypes.includes(draft.bodyType ?? '') ? ['bodyType', ...empty] : empty;
}

/** The list with one entry moved by one place; null where it would leave the list. */
export function moved<T>(list: readonly T[], from: number, step: -1 | 1): T[] | null {
  if (from + step < 0 || from + step >= list.length) return null;
  const copy = [...list];
  copy.splice(from + step, 0, ...copy.splice(from, 1));
  return copy;
}
