/*
 * Turns the category and status words of an expense into labels, icons and badge tones. Labels
 * come from nameOf under a prefix of text keys; icons and tones come from tables with a fallback,
 * so a word that isn't in them can still be drawn.
 */
import type { Translate } from '@/i18n/i18n';
import {
  type BadgeTone,
  Clock,
  Coins,
  FileBadge,
  Fuel,
  type LucideIcon,
  MoreHorizontal,
  Package,
  ShieldCheck,
  SquareParking,
  Wrench,
} from '@/kit';
import { nameOf } from '../texts';

/** What a company driver can choose. */
export const EXPENSE_CATEGORIES = [
  'fuel',
  'tolls',
  'parking',
  'lumper',
  'detention_paid',
  'maintenance',
  'permits',
  'other',
];

/**
 * "insurance" has an icon though the company form doesn't offer it. "other" has none and gets the
 * fallback of categoryIcon.
 */
const ICONS: Record<string, LucideIcon> = {
  fuel: Fuel,
  tolls: Coins,
  parking: SquareParking,
  lumper: Package,
  detention_paid: Clock,
  maintenance: Wrench,
  insurance: ShieldCheck,
  permits: FileBadge,
};

const TONES: Record<string, BadgeTone> = { pending: 'warning', approved: 'success', rejected: 'danger' };

export const categoryLabel = (category: string | null | undefined, t: Translate): string =>
  nameOf('expenses.category', category, t);

export const categoryIcon = (category: string): LucideIcon => ICONS[category] ?? MoreHorizontal;

/**
 * A missing status and an unknown one both find no entry and become "neutral".
 */
export const statusTone = (status: string | null | undefined): BadgeTone => TONES[status ?? ''] ?? 'neutral';

export const statusLabel = (status: string | null | undefined, t: Translate): string =>
  nameOf('expenses.status', status, t);
