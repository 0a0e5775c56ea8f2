/*
 * Picks the urgent announcement to show, taking the list in the order given.
 */
import { parseDate } from '@/kit';
import type { Announcement } from '../records';

const SHOWN_FOR_MS = 48 * 3_600_000;

/** The first urgent announcement of the last 48 hours. */
export function latestUrgent(announcements: Announcement[], now: number): Announcement | undefined {
  // Entries without a send time are passed over; 47 hours old still counts, exactly 48 does not.
  return announcements.find(({ urgent, created_at }) => {
    const sent = urgent && created_at ? parseDate(created_at) : null;
    return sent !== null && now - sent.getTime() < SHOWN_FOR_MS;
  });
}
