import { focusManager } from '@tanstack/react-query';
import { useSyncExternalStore } from 'react';
import { useTexts } from '@/i18n/i18n';
import { dayHere, formatRelativeTime } from '@/kit';
import { onForegroundChange } from '@/platform/device/foreground';
import { createListeners } from '@/platform/listeners';

const MINUTE_MS = 60_000;

const clock = createListeners();
let watchers = 0;
let stop = () => {};

/**
 * A new day has the screens read anew. For that it begins a minute late: an answer may come after midnight that was
 * asked for before, and the server's clock may be behind.
 */
const dayToRead = (time: number): string => dayHere(time - MINUTE_MS);

/** Ticks each minute, and when the app returns to the front: a screen may have been open all night. */
function start() {
  let day = dayToRead(Date.now());
  const tick = () => {
    const today = dayToRead(Date.now());
    // A day that ends in front of the driver has the screens read again as a return to the app does.
    if (today !== day) focusManager.onFocus();
    day = today;
    clock.notify();
  };
  const timer = setInterval(tick, MINUTE_MS);
  const stopListening = onForegroundChange(tick);
  stop = () => {
    clearInterval(timer);
    stopListening();
  };
}

/** One timer for all, while anybody draws with the time. */
function subscribe(look: () => void): () => void {
  const leave = clock.subscribe(look);
  if (watchers === 0) start();
  watchers += 1;
  return () => {
    leave();
    watchers -= 1;
    if (watchers === 0) stop();
  };
}

/** What a rule makes of the time or the time zone. Its component is drawn anew only when the outcome changes. */
export const useTimed = <Value extends string | number | null | undefined>(rule: (now: number) => Value): Value =>
  useSyncExternalStore(subscribe, () => rule(Date.now()));

/** The minute that has begun. */
export const useNow = (): number => useTimed((now) => now - (now % MINUTE_MS));

/** The day on the phone's calendar: "2024-03-05". */
export const useToday = (): string => useTimed(dayHere);

/**
 * How long an answer is fresh that counts "this week" or "this month" without a date in its key. With a new day
 * the youngest is old, too, and the tick has it read again.
 */
export const freshToday =
  (ms: number) =>
  ({ state }: { state: { dataUpdatedAt: number } }): number =>
    dayToRead(state.dataUpdatedAt) === dayToRead(Date.now()) ? ms : 0;

/** "3 hours ago" */
export function useTimeAgo(time: string | null | undefined): string {
  const { language } = useTexts();
  return useTimed((now) => formatRelativeTime(time, language, now));
}
