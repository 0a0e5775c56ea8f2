import { useRef, useState } from 'react';
import { useUnsavedWork } from '@/core/form/unsavedWork';

/** What is typed in a composer. `now` knows of a change before it is drawn: for a second tap, and for a late answer. */
export function useDraft() {
  const [text, setText] = useState('');
  const latest = useRef('');
  useUnsavedWork(text !== '');
  return {
    text,
    now: () => latest.current,
    set(next: string) {
      latest.current = next;
      setText(next);
    },
  };
}
