import { type BadgeTone, parseDate } from '@/kit';

export type ExpiryStatus = 'none' | 'expired' | 'soon' | 'ok';

const DAY_MS = 86_400_000;
const SOON_DAYS = 30;

type Expiry = string | null | undefined;

/** Calendar days from today to a paper's last day; null without a readable date. */
export function daysLeft(expiresAt: Expiry, today: string): number | null {
  if (!expiresAt || !parseDate(expiresAt)) return null;
  // Both days as midnights in Greenwich, where every day has 24 hours.
  return (Date.parse(expiresAt.slice(0, 10)) - Date.parse(today)) / DAY_MS;
}

/** A paper is good to the end of its last day, wherever the driver is. */
export function expiryStatus(expiresAt: Expiry, today: string): ExpiryStatus {
  const days = daysLeft(expiresAt, today);
  if (days === null) return 'none';
  if (days < 0) return 'expired';
  return days <= SOON_DAYS ? 'soon' : 'ok';
}

export function expiryTone(status: ExpiryStatus): BadgeTone {
  if (status === 'expired') return 'danger';
  return status === 'soon' ? 'warning' : 'success';
}
