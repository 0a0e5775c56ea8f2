import { inTurn } from '@/core/api/turns';
import { i18n, t } from '@/i18n/i18n';
import { formatDateTimeWithTz, parseDate } from '@/kit';
import {
  cancelNotification,
  scheduledNotifications,
  scheduleNotification,
} from '@/platform/notifications/notifications';
import { townOf } from '../places';
import type { Load } from '../records';

const PREFIX = 'trip-reminder-';
const HOUR = 3_600_000;
/** Of loads on which no stop work has begun. */
const STATUSES = ['upcoming', 'booked', 'dispatched', 'assigned', 'accepted'];

export type TripReminder = {
  id: string;
  at: Date;
  /** What the reminder opens. */
  loadUlid: string;
  number: string;
  /** When and where the pickup is. */
  pickup: string;
  city: string | null;
};

/** One reminder for each trip or single load whose first pickup is more than an hour away. */
export function planTripReminders(loads: readonly Load[], now: number): TripReminder[] {
  const planned = new Map<string, TripReminder>();
  for (const { ulid, status, trip, origin, load_number } of loads) {
    if (!ulid || !STATUSES.includes(status ?? '') || (trip && trip.leg !== 1)) continue;
    const pickup = origin?.scheduled_at ?? '';
    const at = new Date((parseDate(pickup)?.getTime() ?? 0) - HOUR);
    if (at.getTime() <= now) continue;
    const id = PREFIX + (trip?.ulid ?? ulid);
    const city = origin?.city ? townOf(origin) : null;
    planned.set(id, { id, at, pickup, loadUlid: ulid, number: trip?.number || load_number || '', city });
  }
  return [...planned.values()];
}

/** Makes the phone's reminders those of these loads. Never fails; a second run begins when the first has ended. */
export const syncLocalTripReminders = (loads: readonly Load[]): Promise<void> =>
  inTurn('trip reminders', () => replaceReminders(loads), { outlivesSignIn: true }).catch(() => {});

async function replaceReminders(loads: readonly Load[]): Promise<void> {
  await cancelTripReminders();
  for (const reminder of planTripReminders(loads, Date.now())) await schedule(reminder);
}

async function cancelTripReminders(): Promise<void> {
  const ours = (await scheduledNotifications()).filter((id) => id.startsWith(PREFIX));
  await Promise.all(ours.map(cancelNotification));
}

/**
 * It names the time of the pickup, since a phone in deep sleep may show it up to an hour late, and the time zone, which
 * the driver may have left by then.
 */
function schedule({ id, at, pickup, loadUlid, number, city }: TripReminder) {
  return scheduleNotification({
    id,
    title: t('pushLocal.tripTitle', { time: formatDateTimeWithTz(pickup, i18n.language) }),
    body: city ? t('pushLocal.tripBodyCity', { number, city }) : t('pushLocal.tripBody', { number }),
    data: { type: 'trip_reminder', ulid: loadUlid, link: `tarvelo://loads/${encodeURIComponent(loadUlid)}` },
    channel: 'trip_reminders',
    when: { at },
  });
}
