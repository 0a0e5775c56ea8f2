/*
 * Gives equipment values their text, badge tone and icon. The label functions differ only in the
 * catalogue prefix that they pass to labelOf.
 */
import { type Translate, textOr } from '@/i18n/i18n';
import { type BadgeTone, Container, Layers, type LucideIcon, Package, Snowflake, Truck } from '@/kit';
import type { OwnUnit } from './records';

type Value = string | null | undefined;

/** The catalogue's text for a value; the value itself where the server knows more of them than the app. */
export function labelOf(prefix: string, value: Value, t: Translate): string {
  // An empty text gets the dash as well. Otherwise prefix and value form the key: 'in_shop' as a
  // status looks up 'equipment.status.in_shop'.
  if (!value) return '—';
  return textOr(prefix + value, value, t);
}

export const statusLabel = (status: Value, t: Translate) => labelOf('equipment.status.', status, t);
export const ownershipLabel = (ownership: Value, t: Translate) => labelOf('equipment.ownership.', ownership, t);
export const trailerTypeLabel = (type: Value, t: Translate) => labelOf('equipment.trailerType.', type, t);

/** "Truck 801". */
export const unitTitle = ({ type, unit }: OwnUnit, t: Translate) =>
  `${t(`equipment.${type}Label`)} ${unit.unit_number ?? ''}`.trim();

/**
 * A missing status, or one not named here, is neutral.
 */
export function statusTone(status: Value): BadgeTone {
  if (status === 'active') return 'success';
  return status === 'in_shop' ? 'warning' : 'neutral';
}

export const truckIcon: LucideIcon = Truck;

export function trailerIcon(type: Value): LucideIcon {
  // Null and types not listed here fall through to the container, so a new type still has an icon.
  switch (type) {
    case 'reefer':
      return Snowflake;
    case 'flatbed':
    case 'stepdeck':
      return Layers;
    case 'other':
      return Package;
    default:
      return Container;
  }
}
