import { focusManager } from '@tanstack/react-query';
import { useFocusEffect } from 'expo-router';
import { useCallback, useState } from 'react';
import { toDateText } from '@/kit';
import { onForegroundChange } from '@/platform/device/foreground';

const MINUTE_MS = 60_000;

/**
 * A moment of the present day. A tab stays open overnight: the day is looked up anew when it or the app comes into view,
 * and each minute. One that ends in front of the driver has the screen read again as a return to the app does.
 */
export function useToday(): Date {
  const [today, setToday] = useState(() => new Date());
  useFocusEffect(
    useCallback(() => {
      let known = '';
      const lookUp = () => {
        const now = new Date();
        const day = toDateText(now);
        if (known && known !== day) focusManager.onFocus();
        known = day;
        setToday((last) => (toDateText(last) === day ? last : now));
      };
      lookUp();
      const tick = setInterval(lookUp, MINUTE_MS);
      const stop = onForegroundChange(lookUp);
      return () => {
        clearInterval(tick);
        stop();
      };
    }, []),
  );
  return today;
}
