import { useFocusEffect } from 'expo-router';
import { useCallback, useState } from 'react';
import { toDateText } from '@/kit';
import { onForegroundChange } from '@/platform/device/foreground';

/** A moment of the present day. A tab stays open overnight: the day is looked up anew when it or the app comes into view. */
export function useToday(): Date {
  const [today, setToday] = useState(() => new Date());
  useFocusEffect(
    useCallback(() => {
      const lookUp = () => {
        const now = new Date();
        setToday((last) => (toDateText(last) === toDateText(now) ? last : now));
      };
      lookUp();
      return onForegroundChange(lookUp);
    }, []),
  );
  return today;
}
