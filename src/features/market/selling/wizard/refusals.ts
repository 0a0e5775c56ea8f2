import { ApiError } from '@/core/api/errors';
import { reasonFor } from '@/core/form/failures';
import type { Translate } from '@/i18n/i18n';
import type { Dialog } from '@/platform/ui/dialogs';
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
  for (const [serverName, name] of [...FIELDS, ...attributes.map((key) => [key, key] as const)]) {
    const words = failure.fieldError(serverName);
    if (words) errors[name] = words;
  }
  return errors;
}

export const isRestricted = (failure: unknown): boolean => failure instanceof ApiError && failure.kind === 'forbidden';

/** What the seller reads when a request of the wizard has failed. */
export function failureDialog(failure: unknown, t: Translate): Dialog {
  if (failure instanceof ApiError) {
    if (failure.kind === 'forbidden') return { title: t('market.my.mutedBanner') };
    if (failure.kind === 'rate_limited') return { title: t('market.detail.throttled') };
    if (failure.kind === 'validation') return { title: t('market.my.validationError'), message: failure.message };
  }
  const message = reasonFor(failure, t);
  return { title: t('market.error'), ...(message && { message }) };
}
