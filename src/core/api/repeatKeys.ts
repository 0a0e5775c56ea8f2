import { randomUuid } from '@/platform/security/random';
import { typing } from '@/platform/ui/typing';
import { hasRefused, isWithdrawn } from './errors';

const REPEAT_MS = 5 * 60_000;

/** By address, the last write that got no usable answer: the server may have carried it out. */
const lost = new Map<string, { content: string; key: string; at: number }>();

/** What is sent from now on is new, also in the same words. Called when somebody types, or another screen opens. */
export const beginAnew = (): void => lost.clear();
typing.subscribe(beginAnew);

/**
 * For what can't be taken back, such as a message, a request or an alert: gives it the `Idempotency-Key` by which the
 * server knows a repeat. A repeat is the same write to the same address, soon after the answer was lost. Anything else
 * that goes to the address ends that. `content` also says whose write it is, and is null for a command such as
 * "archive": that is never taken for an earlier one, which may have been undone since.
 */
export async function underRepeatKey<Answer>(
  address: string,
  content: string | null,
  send: (key: string) => Promise<Answer>,
): Promise<Answer> {
  const earlier = lost.get(address);
  forgetLostWrite(address);
  const isRepeat = earlier?.content === content && Date.now() - earlier.at < REPEAT_MS;
  const key = isRepeat ? earlier.key : randomUuid();
  try {
    return await send(key);
  } catch (failure) {
    // A 403 or 404 to a repeat may be a gateway's, and the first try may have arrived: the key stays the same.
    const isOver = hasRefused(failure) && !(isRepeat && isWithdrawn(failure));
    if (content !== null && !isOver) lost.set(address, { content, key, at: Date.now() });
    throw failure;
  }
}

/** Whether the last write to an address may have been carried out, and the same one would still count as its repeat. */
export const mayHaveArrived = (address: string): boolean => Date.now() - (lost.get(address)?.at ?? 0) < REPEAT_MS;

export const forgetLostWrite = (address: string): void => void lost.delete(address);
