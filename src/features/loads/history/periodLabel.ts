import type { Translate } from '@/i18n/i18n';
import { formatParts } from '@/kit';
import { formatDay } from '../times';
import type { HistoryPeriod } from './periods';
import { addDays, type DateRange, isoWeekNumber } from './weeks';

/** "Jan 11 – Jan 17" */
export const formatWeekRange = ({ start, end }: DateRange, locale: string): string =>
  `${formatDay(start, locale)} – ${formatDay(addDays(end, -1), locale)}`;

/** What the history shows: "Week 3 · Jan 11 – Jan 17". The server may number its weeks in its own way. */
export function periodLabel(
  period: HistoryPeriod,
  range: DateRange,
  weekNumber: number | null,
  t: Translate,
  locale: string,
): string {
  // The week may begin on the Sunday before the Monday that it is numbered by.
  const n = weekNumber ?? isoWeekNumber(addDays(range.start, 1));
  const name = period === 'week' ? t('loads.period.week', { n }) : t(`loads.period.options.${period}`);
  return `${name} · ${daysOf(period, range, t, locale)}`;
}

function daysOf(period: HistoryPeriod, range: DateRange, t: Translate, locale: string): string {
  const { start } = range;
  const year = start.getFullYear();
  switch (period) {
    case 'week':
    case 'last30':
      return formatWeekRange(range, locale);
    case 'month':
    case 'lastMonth':
      return formatParts(start, locale, { month: 'long', year: 'numeric' });
    case 'quarter':
    case 'lastQuarter':
      return t('loads.period.quarter', { n: Math.floor(start.getMonth() / 3) + 1, year });
    case 'ytd':
      return t('loads.period.ytd', { year });
    case 'year':
      return String(year);
  }
}
