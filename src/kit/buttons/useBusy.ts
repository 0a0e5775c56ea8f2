import { useState } from 'react';
import { useOneAtATime } from './useOneAtATime';

/** For a button without a form: whether what it set off is still running, and the press, which is deaf meanwhile. */
export function useBusy(action: () => unknown): [isBusy: boolean, press: () => void] {
  const [isBusy, setIsBusy] = useState(false);
  const press = useOneAtATime(() => {
    const outcome = action();
    if (!(outcome instanceof Promise)) return;
    setIsBusy(true);
    return outcome.finally(() => setIsBusy(false));
  });
  return [isBusy, press];
}
