import type { Translate } from '@/i18n/i18n';
import { showDialog } from '@/platform/ui/dialogs';
import { wholeError, wholeOrNull } from '../odometer/typed';
import type { UnitType } from '../records';

/** As typed, under the server's names. */
export type IntervalDraft = { interval_miles: string; interval_days: string };

export const intervalErrors = (draft: IntervalDraft, t: Translate) => ({
  interval_miles: wholeError(draft.interval_miles, t),
  interval_days: wholeError(draft.interval_days, t),
});

/** The interval to send; with neither miles nor days the user is told, and there is none. */
export function intervalOf(draft: IntervalDraft, type: UnitType, t: Translate) {
  const intervalMiles = type === 'truck' ? wholeOrNull(draft.interval_miles) : null;
  const intervalDays = wholeOrNull(draft.interval_days);
  if (intervalMiles !== null || intervalDays !== null) return { intervalMiles, intervalDays };
  showDialog({ title: t('service.intervalRequired') });
  return null;
}
