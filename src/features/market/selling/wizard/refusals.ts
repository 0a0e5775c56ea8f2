/*
 * Turns a failed request into what the wizard can show. `useWizardForm` checks for a restricted
 * account first, then puts the refused fields' messages on the form, goes to the step that holds
 * the first of them, and tells the failure in a dialog. The field names here are the draft's,
 * while the server's differ for some.
 */
import { ApiError } from '@/core/api/errors';
import { showFailedWrite } from '@/core/form/failures';
import type { Translate } from '@/i18n/i18n';
import { showDialog } from '@/platform/ui/dialogs';
import type { ListingDraft } from '../draft/listingDraft';
import type { WizardStep } from './steps';

/** A field of the draft, or one of the category's own. */
export type FieldName = keyof ListingDraft | `attributes.${string}`;
export type FieldErrors = Partial<Record<FieldName, string>>;

/** The fields that can show a refusal, by the server's names and in the order of the form. */
const FIELDS: [serverName: string, FieldName][] = [
  ['body_type', 'bodyType'],
  ['make', 'make'],
  ['model', 'model'],
  ['year', 'year'],
  ['vin', 'vin'],
  ['mileage', 'mileage'],
  ['state', 'state'],
  ['city', 'city'],
  ['title', 'title'],
  ['description', 'description'],
  ['price_cents', 'priceInput'],
  ['contact_phone', 'contactPhone'],
];

export const isAttribute = (name: string): name is `attributes.${string}` => name.startsWith('attributes.');

export function stepOf(name: string): WizardStep {
  if (isAttribute(name)) return 'specs';
  return name === 'contactPhone' ? 'contact' : 'details';
}

export function refusedFields(failure: unknown): FieldErrors {
  const errors: FieldErrors = {};
  if (!(failure instanceof ApiError)) return errors;
  const attributes = Object.keys(failure.fieldErrors).filter(isAttribute);
  // Order matters: the wizard goes to the first key of the result. Category attributes keep the
  // server's name, so each is paired with itself: `price_cents` comes out as `priceInput`,
  // `attributes.axles` unchanged.
  for (const [serverName, name] of [...FIELDS, ...attributes.map((key) => [key, key] as const)]) {
    const words = failure.fieldError(serverName);
    if (words) errors[name] = words;
  }
  return errors;
}

export const isRestricted = (failure: unknown): boolean => failure instanceof ApiError && failure.kind === 'forbidden';

/** Tells the seller that a request of the wizard has failed. */
export function showFailedStep(failure: unknown, t: Translate): void {
  // Anything but an `ApiError` leaves `kind` undefined and falls through to the general message at
  // the end.
  const { kind, words } = failure instanceof ApiError ? failure : {};
  if (kind === 'forbidden') showDialog({ title: t('market.my.mutedBanner') });
  else if (kind === 'rate_limited') showDialog({ title: t('market.detail.throttled') });
  else if (kind === 'validation')
    showDialog({ title: t('market.my.validationError'), ...(words && { message: words }) });
  else showFailedWrite('market.error', failure);
}
