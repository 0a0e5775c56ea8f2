import { useFocusEffect } from 'expo-router';
import { useCallback, useState } from 'react';
import { toDateText } from '@/kit';

/** A moment of the present day. A tab stays open overnight: the day is looked up anew when it comes into view. */
export function useToday(): Date {
  const [today, setToday] = useState(() => new Date());
  useFocusEffect(
    useCallback(() => {
      const now = new Date();
      setToday((last) => (toDateText(last) === toDateText(now) ? last : now));
    }, []),
  );
  return today;
}
