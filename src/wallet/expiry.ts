import { type BadgeTone, parseDate, toDateText } from '@/kit';

export type ExpiryStatus = 'none' | 'expired' | 'soon' | 'ok';

const DAY_MS = 86_400_000;
const SOON_DAYS = 30;

/** A paper is good to the end of its last day, wherever the driver is. */
export function expiryStatus(expiresAt: string | null | undefined, now: number = Date.now()): ExpiryStatus {
  if (!expiresAt || !parseDate(expiresAt)) return 'none';
  // Both days as midnights in Greenwich, where every day has 24 hours.
  const days = (Date.parse(expiresAt.slice(0, 10)) - Date.parse(toDateText(new Date(now)))) / DAY_MS;
  if (days < 0) return 'expired';
  return days <= SOON_DAYS ? 'soon' : 'ok';
}

export function expiryTone(status: ExpiryStatus): BadgeTone {
  if (status === 'expired') return 'danger';
  return status === 'soon' ? 'warning' : 'success';
}
