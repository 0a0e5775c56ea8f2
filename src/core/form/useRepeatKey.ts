import { useState } from 'react';
import { randomUuid } from '@/platform/security/random';

/**
 * Gives the `Idempotency-Key` for what a form sends, the same for the same content: the server may have taken the
 * first try, and only its answer was lost.
 */
export function useRepeatKey(): (content: unknown) => string {
  const [keys] = useState(() => new Map<string, string>());
  return (content) => {
    const text = JSON.stringify(content);
    const key = keys.get(text) ?? randomUuid();
    keys.set(text, key);
    return key;
  };
}
