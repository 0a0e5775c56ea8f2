/*
 * Defines a depreciation profile and converts it to and from the texts of its editor. A stored
 * profile becomes a draft of strings, the draft is checked, and a draft without mistakes becomes
 * the request body. One table of fields per method steers both the check and the body, as well as
 * what the editor shows, so the three agree on which fields count.
 */
import type { Translate } from '@/i18n/i18n';
import { dollarsToCents } from '@/kit';
import type { UnitRef } from '@/wallet/records';
import { centsText, checkAmount, checkWhole, mistakesIn, quantityOf } from '../editing/typedFields';
import { labelOf } from '../labels';

/**
 * The editor offers the methods in this order, and the type below is derived from the list.
 */
export const DEPRECIATION_METHODS = ['straight_line', 'per_mile', 'hybrid', 'manual_reserve'] as const;
type DepreciationMethod = (typeof DEPRECIATION_METHODS)[number];

type ProfileFields = {
  /**
   * May be missing on a stored profile; the draft then starts as straight line.
   */
  method?: DepreciationMethod;
  purchase_price_cents: number | null;
  /** What it is still worth at the end. */
  residual_value_cents: number | null;
  useful_life_months: number | null;
  lifetime_miles: number | null;
  /** Whole cents a mile. */
  reserve_cpm_cents: number | null;
  include_in_economic: boolean;
};

/** How a unit's loss of value is charged. The server does the arithmetic. */
export type DepreciationProfile = ProfileFields & { ulid: string };
/**
 * Names the unit that owns the profile instead of the profile's own ulid, which travels in the
 * address of an update.
 */
export type DepreciationInput = ProfileFields & { equipable_type: UnitRef['type']; equipable: string };
export type DepreciationFields = { showUsefulLife: boolean; showLifetimeMiles: boolean; showReserveCpm: boolean };

export const methodLabel = (t: Translate, method: string) => labelOf('depreciation.method.', method, t);
export const methodHelp = (t: Translate, method: string) => labelOf('depreciation.methodHelp.', method, t);

/**
 * Hybrid, for example, asks for a useful life and a reserve per mile, but not for lifetime miles.
 * A method unknown here shows none of the three.
 */
export const methodFields = (method: string): DepreciationFields => ({
  showUsefulLife: method === 'straight_line' || method === 'hybrid',
  showLifetimeMiles: method === 'per_mile',
  showReserveCpm: method === 'hybrid' || method === 'manual_reserve',
});

/** What the editor holds, under the names of the record's fields. */
export const profileDraft = (profile: DepreciationProfile | undefined) => ({
  method: profile?.method ?? 'straight_line',
  purchase_price_cents: centsText(profile?.purchase_price_cents),
  residual_value_cents: centsText(profile?.residual_value_cents),
  useful_life_months: String(profile?.useful_life_months || ''),
  lifetime_miles: String(profile?.lifetime_miles || ''),
  reserve_cpm_cents: String(profile?.reserve_cpm_cents || ''),
});

export type ProfileDraft = ReturnType<typeof profileDraft>;

export function profileMistakes(draft: ProfileDraft, t: Translate) {
  const { showUsefulLife, showLifetimeMiles, showReserveCpm } = methodFields(draft.method);
  // Both prices are checked under every method. A field the method hides gets false instead of a
  // check, since the user couldn't see a mistake in it.
  const checks = {
    purchase_price_cents: checkAmount,
    residual_value_cents: checkAmount,
    useful_life_months: showUsefulLife && checkWhole,
    lifetime_miles: showLifetimeMiles && checkWhole,
    reserve_cpm_cents: showReserveCpm && checkWhole,
  };
  return mistakesIn(draft, checks, t);
}

/** The body for a draft without mistakes. What the method doesn't use goes as null. */
export function profileBody(draft: ProfileDraft, unit: UnitRef): Required<DepreciationInput> {
  const { showUsefulLife, showLifetimeMiles, showReserveCpm } = methodFields(draft.method);
  // Gives null for an unused field, and also for a used one whose quantity is missing or 0. A
  // useful life of 60 left over from straight line goes out as null once the method is per mile.
  const count = (isUsed: boolean, text: string) => (isUsed && quantityOf(text)) || null;
  // A price that yields no cents is sent as 0, unlike the counts, which fall back to null.
  return {
    equipable_type: unit.type,
    equipable: unit.ulid,
    method: draft.method,
    purchase_price_cents: dollarsToCents(draft.purchase_price_cents) ?? 0,
    residual_value_cents: dollarsToCents(draft.residual_value_cents) ?? 0,
    useful_life_months: count(showUsefulLife, draft.useful_life_months),
    lifetime_miles: count(showLifetimeMiles, draft.lifetime_miles),
    reserve_cpm_cents: count(showReserveCpm, draft.reserve_cpm_cents),
    include_in_economic: true,
  };
}
