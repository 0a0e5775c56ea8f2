/** "1:15". Minutes never turn into hours. */
export function callTime(startedAt: string | null | undefined, now: number): string {
  // A missing start parses to NaN, which passes through `Math.max` and becomes 0 at `|| 0`. A
  // start ahead of the clock is held at 0.
  const seconds = Math.max(0, Math.floor((now - Date.parse(startedAt ?? '')) / 1000)) || 0;
  return `${Math.floor(seconds / 60)}:${String(seconds % 60).padStart(2, '0')}`;
}
