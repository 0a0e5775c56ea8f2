import { mayNotify } from '@/core/session/remotePush';
import { formatDateTimeWithTz } from '@/kit';
import { cancelNotification, scheduleNotification } from '@/platform/notifications/notifications';
import type { ParkingPin } from './pins';

const ID = 'parking-reminder';
const HOUR_MS = 3_600_000;

/**
 * There is one reminder, for the place where the truck stands now: the one before it goes, and none comes for 0 hours.
 * Gives the time at which it comes, or null when the phone sets none. Never fails.
 */
export async function replaceReminder(hours: number, parkedAt = new Date().toISOString()): Promise<string | null> {
  try {
    await cancelNotification(ID);
    if (hours <= 0 || !(await mayNotify())) return null;
    const now = new Date();
    const at = new Date(now.getTime() + Math.round(hours * 3600) * 1000);
    // The text names the time of parking, since a phone in deep sleep may show it up to an hour late.
    const since = formatDateTimeWithTz(parkedAt, 'en');
    await scheduleNotification({
      id: ID,
      title: 'Tarvelo',
      body: `Parked since ${since}. Tap to see where you left the truck.`,
      data: { link: 'tarvelo://parking' },
      when: { at },
    });
    return at.toISOString();
  } catch {
    return null;
  }
}

/** Sets that of the given pin again, or none. */
export const renewReminder = (pin: ParkingPin | null): Promise<string | null> =>
  replaceReminder(pin?.reminderAt ? (Date.parse(pin.reminderAt) - Date.now()) / HOUR_MS : 0, pin?.createdAt);
