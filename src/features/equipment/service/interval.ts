import type { Translate } from '@/i18n/i18n';
import { showDialog } from '@/platform/ui/dialogs';
import { checkWhole, quantityOf } from '../editing/typedFields';
import type { UnitType } from '../records';

/** As typed, under the server's names. */
export type IntervalDraft = { interval_miles: string; interval_days: string };

export const INTERVAL_CHECKS = { interval_miles: checkWhole, interval_days: checkWhole };

/** The interval to send; with neither miles nor days the user is told, and there is none. */
export function intervalOf(draft: IntervalDraft, type: UnitType, t: Translate) {
  const intervalMiles = type === 'truck' ? quantityOf(draft.interval_miles) : null;
  const intervalDays = quantityOf(draft.interval_days);
  if (intervalMiles !== null || intervalDays !== null) return { intervalMiles, intervalDays };
  showDialog({ title: t('service.intervalRequired') });
  return null;
}
