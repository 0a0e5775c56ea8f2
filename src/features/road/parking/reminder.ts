import { mayNotify } from '@/core/push/remotePush';
import { cancelNotification, scheduleNotification } from '@/platform/notifications/notifications';

const ID = 'parking-reminder';

/**
 * There is one reminder, for the place where the truck stands now: the one before it goes, and none comes for 0 hours.
 * Gives the time at which it comes, or null when the phone sets none. Never fails.
 */
export async function replaceReminder(hours: number): Promise<string | null> {
  try {
    await cancelNotification(ID);
    if (hours <= 0 || !(await mayNotify())) return null;
    const at = new Date(Date.now() + Math.round(hours * 3600) * 1000);
    await scheduleNotification({
      id: ID,
      title: 'Tarvelo',
      body: 'Still parked? Tap to see where you left the truck.',
      data: { link: 'tarvelo://parking' },
      when: { at },
    });
    return at.toISOString();
  } catch {
    return null;
  }
}
