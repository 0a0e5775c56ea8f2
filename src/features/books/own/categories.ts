/*
 * Decides which expense categories a user is offered and how categories and load statuses look and
 * read. The lists hold plain keys, chosen by the user's category set and by whether the spending
 * is personal or business. Icons, colours and labels are looked up by the same keys, with a
 * fallback for icons and colours, so that a key unknown here can still be drawn.
 */
import type { Translate } from '@/i18n/i18n';
import {
  type BadgeTone,
  CircleDot,
  Coins,
  Container,
  Droplets,
  FileBadge,
  Fuel,
  Hammer,
  Headset,
  Landmark,
  type LucideIcon,
  MoreHorizontal,
  Package,
  Percent,
  ShieldCheck,
  Smartphone,
  SquareParking,
  Tablet,
  Truck,
  UtensilsCrossed,
  Wrench,
} from '@/kit';
import { nameOf } from '../texts';

/** For somebody without equipment of their own. */
export const PERSONAL_EXPENSE_CATEGORIES = 'fuel food parking tolls lumper maintenance phone other'.split(' ');

/**
 * The order is kept by the filter below, so it is also the order on offer.
 */
export const OWNER_EXPENSE_CATEGORIES = [
  ...'fuel truck_payment trailer_payment maintenance repairs tires permits_licenses ifta_tax factoring_fee'.split(' '),
  ...'dispatch_fee eld_software tolls lumper parking washout food phone other'.split(' '),
];

/** Spending that has nothing to do with the business. */
export const OWN_EXPENSE_CATEGORIES = ['food', 'phone', 'parking', 'other'];
/**
 * Parking and other spending can be either, so these two are offered under both kinds.
 */
const OF_BOTH_KINDS = ['parking', 'other'];

/**
 * Any set but `owner` gets the short list, an unknown one included.
 */
export const expenseCategoriesFor = (set: string): string[] =>
  set === 'owner' ? OWNER_EXPENSE_CATEGORIES : PERSONAL_EXPENSE_CATEGORIES;

/**
 * Takes away what is purely personal. The short list loses food and phone, which leaves fuel,
 * parking, tolls, lumper, maintenance and other.
 */
export const businessCategoriesFor = (set: string): string[] =>
  expenseCategoriesFor(set).filter((key) => OF_BOTH_KINDS.includes(key) || !OWN_EXPENSE_CATEGORIES.includes(key));

/**
 * A key may stand here without being in a list above, as `insurance` does. Entries without a
 * colour get one from `PALETTE` by position.
 */
const LOOKS: Record<string, { icon: LucideIcon; color?: string }> = {
  fuel: { icon: Fuel, color: '#4b4bf5' },
  food: { icon: UtensilsCrossed, color: '#16a45f' },
  parking: { icon: SquareParking, color: '#c77d16' },
  tolls: { icon: Coins, color: '#7c3fe4' },
  maintenance: { icon: Wrench, color: '#ef4444' },
  insurance: { icon: ShieldCheck, color: '#0ea5b7' },
  phone: { icon: Smartphone, color: '#e0699a' },
  other: { icon: MoreHorizontal, color: '#8b94a6' },
  lumper: { icon: Package },
  truck_payment: { icon: Truck },
  trailer_payment: { icon: Container },
  repairs: { icon: Hammer },
  tires: { icon: CircleDot },
  permits_licenses: { icon: FileBadge },
  ifta_tax: { icon: Landmark },
  factoring_fee: { icon: Percent },
  dispatch_fee: { icon: Headset },
  eld_software: { icon: Tablet },
  washout: { icon: Droplets },
};

/**
 * `as const` makes the first entry certain to the type checker, so it can serve as the last
 * fallback. Positions wrap around: with six colours, position 7 takes the second one.
 */
const PALETTE = ['#4b4bf5', '#16a45f', '#c77d16', '#7c3fe4', '#ef4444', '#0ea5b7'] as const;

export const personalCategoryIcon = (key: string): LucideIcon => LOOKS[key]?.icon ?? MoreHorizontal;

export const personalCategoryLabel = (key: string, t: Translate): string => nameOf('personal.category', key, t);

/** A category without a colour of its own takes one by its place in the chart. */
export const personalCategoryColor = (key: string, position = 0): string =>
  LOOKS[key]?.color ?? PALETTE[position % PALETTE.length] ?? PALETTE[0];

/**
 * Any other status, null included, comes out as neutral.
 */
const LOAD_TONES: Record<string, BadgeTone> = { planned: 'info', delivered: 'success' };

/** No screen shows it yet. */
export const personalStatusTone = (status: string | null): BadgeTone => LOAD_TONES[status ?? ''] ?? 'neutral';

export const personalStatusLabel = (status: string | null, t: Translate): string =>
  nameOf('personal.status', status, t);
