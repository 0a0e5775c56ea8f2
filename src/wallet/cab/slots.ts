import type { Translate } from '@/i18n/i18n';
import { type BadgeTone, formatDate } from '@/kit';
import { documentTypeLabel } from '../documentTypes';
import type { UnitRef } from '../records';
import type { CabSlot } from './records';

/** "Truck 801 · Digital cab". */
export function cabTitle(type: UnitRef['type'], unitNumber: string | null | undefined, t: Translate): string {
  const unit = t(type === 'trailer' ? 'equipment.trailerLabel' : 'equipment.truckLabel');
  return unitNumber ? `${unit} ${unitNumber} · ${t('cab.title')}` : t('cab.title');
}

export const PERMIT_TYPES = ['kyu', 'ny_hut', 'nm_wdt', 'or_weight_mile', 'permit'];
/** Left off the cab's own screen, unless something is to be done about them. */
export const CAB_HIDDEN_TYPES = ['insurance'];

export const isPermitSlot = ({ group, type }: CabSlot): boolean => group === 'permits' || PERMIT_TYPES.includes(type);

/** Home warns of such a slot, so the cab's screen shows it too, even if its type is a hidden one. */
export const isProblem = ({ status, required }: CabSlot): boolean =>
  status === 'expired' || (status === 'missing' && required);

/** Nothing for a status that the app doesn't know. */
export function cabTone({ status, required }: CabSlot): BadgeTone | undefined {
  switch (status) {
    case 'valid':
    case 'on_file':
      return 'success';
    case 'expiring':
      return 'warning';
    case 'expired':
      return 'danger';
    case 'missing':
      return required ? 'warning' : 'neutral';
  }
}

export function cabBadge({ status, required, days_left }: CabSlot, t: Translate): string {
  switch (status) {
    case 'expiring':
      return t('cab.status.expiring', { count: days_left ?? 0 });
    case 'expired':
      return t('cab.status.expired');
    case 'missing':
      return t(required ? 'cab.status.missing' : 'cab.status.optional');
    default:
      return t('cab.status.valid');
  }
}

/** A row speaks up only when something is to be done; a status that the app doesn't know may be such a thing. */
export const showsBadge = ({ status, required }: CabSlot): boolean =>
  status === 'missing' ? required : status !== 'valid' && status !== 'on_file';

export function cabDetail({ type, required, document }: CabSlot, t: Translate, language: string): string {
  if (!document) return t(required ? 'cab.addRequired' : 'cab.addIfNeeded');
  const { type: filledBy, expires_at } = document;
  const expiry = expires_at ? t('cab.expires', { date: formatDate(expires_at, language) }) : t('cab.noExpiry');
  return filledBy && filledBy !== type ? `${documentTypeLabel(filledBy, t)} · ${expiry}` : expiry;
}

export const visibleSlots = (slots: CabSlot[]) =>
  slots.filter((slot) => isProblem(slot) || !CAB_HIDDEN_TYPES.includes(slot.type));

/** The rows of the cab's screen, in the server's order. */
export function groupSlots(slots: CabSlot[]) {
  const visible = visibleSlots(slots);
  const others = visible.filter((slot) => !isPermitSlot(slot));
  return {
    required: others.filter(({ required }) => required),
    optional: others.filter(({ required }) => !required),
    permits: visible.filter(isPermitSlot),
  };
}
