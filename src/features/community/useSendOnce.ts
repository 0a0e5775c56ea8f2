import { useState } from 'react';
import { randomUuid } from '@/platform/security/random';

/**
 * Hands `send` an `Idempotency-Key` that stays the same until this content is through: the server may have taken a try
 * whose answer was lost. Unlike with `useRepeatKey`, the same words can be sent again afterwards.
 */
export function useSendOnce() {
  const [keys] = useState(() => new Map<string, string>());
  return async <Answer>(content: unknown, send: (key: string) => Promise<Answer>): Promise<Answer> => {
    const text = JSON.stringify(content);
    const key = keys.get(text) ?? randomUuid();
    keys.set(text, key);
    const answer = await send(key);
    keys.delete(text);
    return answer;
  };
}
