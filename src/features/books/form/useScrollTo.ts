import { useEffect, useRef } from 'react';
import type { ScrollView } from 'react-native';

/** Shows an error that has no field to focus: scrolls the page to one end for every new set of `errors`. */
export function useScrollTo(end: 'top' | 'end', errors: object | false | '' | undefined) {
  const page = useRef<ScrollView>(null);
  useEffect(() => {
    if (!errors) return;
    if (end === 'top') page.current?.scrollTo({ y: 0 });
    else page.current?.scrollToEnd();
  }, [end, errors]);
  return page;
}
