import type { Translate } from '@/i18n/i18n';
import { dotted, formatMiles } from '@/kit';
import type { Remaining } from '../service/records';

function daysText(days: number, t: Translate): string {
  if (days === 0) return t('companyTruck.today');
  return t(days < 0 ? 'companyTruck.daysOver' : 'companyTruck.daysLeft', { count: Math.abs(days) });
}

/** "in 660 mi · in 12 days" */
export const leftText = ({ miles_left: miles, days_left: days }: Remaining, t: Translate, locale: string): string =>
  dotted(
    miles != null &&
      t(miles < 0 ? 'companyTruck.milesOver' : 'companyTruck.milesLeft', {
        miles: formatMiles(Math.abs(miles), locale),
      }),
    days != null && daysText(days, t),
  );

const ifReached = (left: number | null | undefined) => (left != null && left <= 0 ? left : null);

/** "Overdue: by 1,340 mi". Miles or days that are still to go are left out: they would read as overdue too. */
export function overdueText(item: Remaining, t: Translate, locale: string): string {
  const reached = { ...item, miles_left: ifReached(item.miles_left), days_left: ifReached(item.days_left) };
  return t('companyTruck.overdue', { left: leftText(reached, t, locale) || leftText(item, t, locale) });
}
