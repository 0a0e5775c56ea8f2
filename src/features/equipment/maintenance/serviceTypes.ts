/*
 * Defines the kinds of service, with an icon and a translated label for each. The list is the
 * single source: the type is derived from it, and the icon table must have an entry for each
 * member. Text from elsewhere goes through asServiceType before it is used as a key.
 */
import type { Translate } from '@/i18n/i18n';
import {
  ArrowLeftRight,
  CircleGauge,
  ClipboardCheck,
  Cog,
  Disc,
  Droplet,
  Droplets,
  Factory,
  Funnel,
  type LucideIcon,
  MoreHorizontal,
  Settings2,
  Thermometer,
  Wind,
  Wrench,
} from '@/kit';
import { labelOf } from '../labels';

/**
 * The form offers its choices in this order. A new name here won't compile until it has an icon
 * below.
 */
export const MAINTENANCE_SERVICE_TYPES = [
  'oil_change',
  'tires',
  'brakes',
  'engine',
  'transmission',
  'dot_inspection',
  'grease',
  'fuel_filter',
  'air_filter',
  'coolant',
  'dpf',
  'alignment',
  'repair',
  'other',
] as const;

export type ServiceType = (typeof MAINTENANCE_SERVICE_TYPES)[number];

/** Functions, so that only the icons that are drawn get loaded. */
const ICONS: Record<ServiceType, () => LucideIcon> = {
  oil_change: () => Droplet,
  tires: () => Disc,
  brakes: () => CircleGauge,
  engine: () => Cog,
  transmission: () => Settings2,
  dot_inspection: () => ClipboardCheck,
  grease: () => Droplets,
  fuel_filter: () => Funnel,
  air_filter: () => Wind,
  coolant: () => Thermometer,
  dpf: () => Factory,
  alignment: () => ArrowLeftRight,
  repair: () => Wrench,
  other: () => MoreHorizontal,
};

/**
 * Compares with the list instead of looking the text up in an object, where a word such as
 * constructor would find an inherited property. The match is exact, so Tires is unknown.
 */
export const asServiceType = (text: string | null | undefined): ServiceType | undefined =>
  MAINTENANCE_SERVICE_TYPES.find((type) => type === text);

/**
 * Null and unknown names get the repair icon, so there is always one to draw.
 */
export const serviceIcon = (type: string | null | undefined): LucideIcon => ICONS[asServiceType(type) ?? 'repair']();

export const serviceTypeLabel = (type: string | null | undefined, t: Translate) =>
  labelOf('maintenance.serviceTypeName.', type, t);
