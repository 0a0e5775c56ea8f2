import { useToday } from '@/core/screen/useToday';

/** The time of this drawing. Home stays open overnight: a card that asks is drawn anew when it is seen on a new day. */
export function useNow(): number {
  'use no memo';
  useToday();
  return Date.now();
}
