import type { Translate } from '@/i18n/i18n';
import { colors, dayHere, dotted, formatDate, formatRelativeTime, relativeTimeFormat } from '@/kit';
import type { Cab, CabSlot } from '@/wallet/cab/records';
import { documentTypeLabel } from '@/wallet/documentTypes';
import { daysLeft } from '@/wallet/expiry';
import { serviceTypeLabel } from '../maintenance/serviceTypes';
import { dueLine, isDue, serviceBarColor } from '../service/dueTexts';
import type { ServiceItem } from '../service/records';
import type { Subtitle } from './SectionTile';

export const firstMissing = (slots: CabSlot[]) =>
  slots.find(({ required, status }) => required && status === 'missing');

/** The worst news about a unit's papers. */
export function cabSubtitle({ slots, summary }: Cab, t: Translate): Subtitle {
  const typeOf = ({ type }: CabSlot) => documentTypeLabel(type, t);
  const expired = slots.find(({ status }) => status === 'expired');
  if (expired) return { text: t('cab.tileExpired', { type: typeOf(expired) }), color: colors.danger };
  const missing = firstMissing(slots);
  if (missing) return { text: t('equipment.tiles.docMissing', { type: typeOf(missing) }), color: colors.warning };
  const [next] = slots
    .filter(({ status }) => status === 'expiring')
    .sort((a, b) => (a.days_left ?? 0) - (b.days_left ?? 0));
  const ready = t('cab.readyCount', { ok: summary.required_ok ?? 0, total: summary.required_total ?? 0 });
  return { text: dotted(ready, next && t('cab.tileExpiring', { type: typeOf(next), count: next.days_left ?? 0 })) };
}

/** A plan lists the most urgent first. */
export const nextService = (items: ServiceItem[]) => items.find(({ status }) => status !== 'unknown');

/** None for a service that isn't due. */
export const dueColor = (entry: { status: string } | undefined) =>
  entry && isDue(entry) ? serviceBarColor(entry.status) : undefined;

export function serviceSubtitle(items: ServiceItem[], t: Translate, language: string): Subtitle {
  const next = nextService(items);
  if (!next) return { text: t(items.length > 0 ? 'service.tileSetup' : 'service.empty') };
  return { text: dotted(serviceTypeLabel(next.service_type, t), dueLine(next, t, language)), color: dueColor(next) };
}

/** Compared as texts, so a time stands above its bare day and a missing date last. Equal ones keep their order. */
export function latestFirst<Row>(rows: Row[], dateOf: (row: Row) => string | null | undefined): Row[] {
  return [...rows].sort((a, b) => {
    const [first, second] = [dateOf(a) ?? '', dateOf(b) ?? ''];
    return Number(first < second) - Number(first > second);
  });
}

/** "3 hours ago". A date without a time counts in calendar days: what was logged today is not "15 hours ago". */
export function howLongAgo(date: string, language: string, now: number): string {
  const days = date.length === 10 ? daysLeft(date, dayHere(now)) : null;
  if (days === null) return formatRelativeTime(date, language, now);
  if (Math.abs(days) >= 7) return formatDate(date, language);
  return relativeTimeFormat(language, { numeric: 'auto' }).format(days, 'day');
}
