/*
 * Gives each kind of paper its icon and its readable name, with a fallback for types that aren't
 * listed here.
 */
import { hasText, type Translate } from '@/i18n/i18n';
import {
  ClipboardCheck,
  FileBadge,
  FileSignature,
  FileText,
  Fingerprint,
  Fuel,
  Globe,
  HeartPulse,
  IdCard,
  type LucideIcon,
  MapIcon,
  Receipt,
  Scroll,
  ShieldCheck,
  StickyNote,
} from '@/kit';

type Type = string | null | undefined;

/**
 * Keyed by Type rather than string, so that null and undefined can be looked up as well; they find
 * no entry.
 */
const ICONS = new Map<Type, LucideIcon>([
  ['cdl', IdCard],
  ['medical_card', HeartPulse],
  ['insurance', ShieldCheck],
  ['twic', Fingerprint],
  ['passport', Globe],
  ['cab_card', FileBadge],
  ['annual_inspection', ClipboardCheck],
  ['physical_damage', ShieldCheck],
  ['lease_agreement', FileSignature],
  ['title', Scroll],
  ['irp', MapIcon],
  ['ifta', Fuel],
  ['hut_2290', Receipt],
  ['kyu', Receipt],
  ['ny_hut', Receipt],
  ['nm_wdt', Receipt],
  ['or_weight_mile', Receipt],
  ['permit', StickyNote],
]);

export const documentIcon = (type: Type): LucideIcon => ICONS.get(type) ?? FileText;

/** The server may know types that the app doesn't. */
export function documentTypeLabel(type: Type, t: Translate): string {
  // An empty or missing type reads as "other". A type without a text of its own is shown with
  // spaces for its underscores: "roof_check" becomes "roof check".
  const key = `wallet.type.${type || 'other'}`;
  return hasText(key) ? t(key) : String(type).replaceAll('_', ' ');
}
