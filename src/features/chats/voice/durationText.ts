/** "0:05", "1:05". */
export function durationText(milliseconds: number | null): string {
  // Null and negative lengths give "0:00"; 64,900 ms rounds to 65, "1:05".
  const seconds = Math.max(0, Math.round((milliseconds ?? 0) / 1000));
  return `${Math.floor(seconds / 60)}:${String(seconds % 60).padStart(2, '0')}`;
}
