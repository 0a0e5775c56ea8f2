import { kept, type Run } from './kept';
import { tooMany } from './refusal';

const WINDOW = 60_000;

/** Attempts by what was tried, each with its time. */
const attemptsOf = kept(() => new Map<string, number[]>());

/** Counts an attempt; the one after the last allowed within a minute is refused with the wait in seconds. */
export function limit(run: Run, what: string, allowed: number) {
  const attempts = attemptsOf(run);
  const now = Date.now();
  const recent = (attempts.get(what) ?? []).filter((at) => at > now - WINDOW);
  const oldest = recent[0];
  if (recent.length >= allowed && oldest !== undefined) throw tooMany(Math.ceil((oldest + WINDOW - now) / 1000));
  attempts.set(what, [...recent, now]);
}

/** Someone who got it right starts over. */
export const forgetAttempts = (run: Run, what: string) => attemptsOf(run).delete(what);
