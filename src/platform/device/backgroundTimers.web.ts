/** A browser goes on with the timers of a hidden tab by itself. */
export function keepTimersRunning(): () => void {
  return () => {};
}
