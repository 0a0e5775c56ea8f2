import { randomUuid } from '@/platform/security/random';

/** What one form has sent, by its content: the key that it went under, and whether it has arrived. */
export type SentLog = Record<string, { key: string; hasArrived: boolean }>;

/**
 * Sends something unless just that has arrived before. Another try goes out under the same key, because the server may
 * have taken the first one and only its answer was lost.
 */
export async function sendOnce(
  log: SentLog,
  content: unknown,
  send: (idempotencyKey: string) => Promise<unknown>,
): Promise<void> {
  const name = JSON.stringify(content);
  const entry = log[name] ?? { key: randomUuid(), hasArrived: false };
  log[name] = entry;
  if (entry.hasArrived) return;
  await send(entry.key);
  entry.hasArrived = true;
}
