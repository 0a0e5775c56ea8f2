import { randomUuid } from '@/platform/security/random';
import { ApiError, isUnanswered } from './errors';

/** By address, the last write whose answer was lost: the server may have carried it out. */
const lost = new Map<string, { content: string; key: string }>();

/**
 * Gives a write the `Idempotency-Key` by which the server knows a repeat: one that got no answer and is sent again as
 * it was has the same key. Anything else that goes to the address ends that. `content` also says whose write it is, and
 * is null for a command such as "archive": that is never taken for an earlier one, which may have been undone since.
 */
export async function underRepeatKey<Answer>(
  address: string,
  content: string | null,
  send: (key: string) => Promise<Answer>,
): Promise<Answer> {
  const earlier = lost.get(address);
  forgetLostWrite(address);
  const key = content !== null && content === earlier?.content ? earlier.key : randomUuid();
  try {
    return await send(key);
  } catch (failure) {
    const isRefused = failure instanceof ApiError && !isUnanswered(failure);
    if (content !== null && !isRefused) lost.set(address, { content, key });
    throw failure;
  }
}

export const forgetLostWrite = (address: string): void => void lost.delete(address);
