/*
 * Turns the numbers and status of a service into the short texts and colours that the plan shows.
 * Miles and days are worded separately and then joined, and a part that is null is left out. The
 * functions keep no state; language and locale come in as arguments.
 */
import type { Translate } from '@/i18n/i18n';
import { type BadgeTone, colors, dotted, formatDate, formatMiles } from '@/kit';
import type { Remaining, ServiceItem } from './records';

/**
 * The sign picks the wording and the number is shown without it: -1340 becomes "1,340 mi overdue",
 * while 0 still reads "0 mi left".
 */
function milesPart({ miles_left: miles }: Remaining, t: Translate, locale: string): string | null {
  if (miles == null) return null;
  return t(miles < 0 ? 'service.milesOver' : 'service.milesLeft', { value: formatMiles(Math.abs(miles), locale) });
}

/**
 * The bare number is passed as count, so that the translation can choose between "1 day" and "100
 * days".
 */
function daysPart({ days_left: days }: Remaining, t: Translate): string | null {
  if (days == null) return null;
  return t(days < 0 ? 'service.daysOver' : 'service.daysLeft', { count: Math.abs(days) });
}

/** "660 mi left": miles win over days. */
export const shortDue = (entry: Remaining, t: Translate, locale: string): string =>
  milesPart(entry, t, locale) ?? daysPart(entry, t) ?? '—';

/** "660 mi left · 100 days left" */
export const dueLine = (item: Remaining & Pick<ServiceItem, 'status'>, t: Translate, locale: string): string =>
  item.status === 'unknown' ? t('service.setLastDone') : dotted(milesPart(item, t, locale), daysPart(item, t));

/** "Due at 533,000 mi · Jun 5, 2025" */
export function duePoint(item: ServiceItem, t: Translate, locale: string): string | null {
  const { next_due_odometer: miles, next_due_on: day } = item;
  const point = dotted(miles != null && formatMiles(miles, locale), day && formatDate(day, locale));
  return point ? t('service.dueAt', { point }) : null;
}

/** "Every 15,000 mi or 180 days" */
export function intervalLine(item: ServiceItem, t: Translate, locale: string): string {
  const { interval_miles: miles, interval_days: count } = item;
  // Right before a number of days, the Russian "every" has to agree with it.
  if (miles == null && count != null) return t('service.everyCountDays', { count });
  // Comparing with null keeps a 0, which a plain truth test would drop; the false of an absent
  // part is filtered out before joining.
  const parts = [miles != null && formatMiles(miles, locale), count != null && t('service.days', { count })];
  const interval = parts.filter(Boolean).join(t('service.or'));
  return interval && t('service.every', { interval });
}

/**
 * A missing entry is not due, nor is one that is ok or unknown.
 */
export const isDue = (entry: { status: string } | null | undefined): boolean =>
  entry?.status === 'overdue' || entry?.status === 'due_soon';

export function serviceStatusTone(status: string): BadgeTone {
  if (status === 'overdue') return 'danger';
  if (status === 'due_soon') return 'warning';
  return status === 'ok' ? 'success' : 'neutral';
}

/**
 * Any other status gets the success colour, even unknown, for which ServiceMeter draws no bar.
 */
export function serviceBarColor(status: string): string {
  if (status === 'overdue') return colors.danger;
  return status === 'due_soon' ? colors.warning : colors.success;
}

/**
 * Progress passes 1 once a service is overdue, so 1.054 becomes 1; null counts as 0.
 */
export const meterFraction = ({ progress }: Pick<ServiceItem, 'progress'>): number =>
  Math.min(Math.max(progress ?? 0, 0), 1);
