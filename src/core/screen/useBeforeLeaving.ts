import { useNavigation } from 'expo-router';
import { usePreventRemove } from 'expo-router/react-navigation';
import { useEffect, useEffectEvent, useRef } from 'react';
import { useUnsavedWork } from '@/core/form/unsavedWork';
import { useSession } from '@/core/session/useSession';
import { onBrowserBack } from '@/platform/ui/browserBack';
import { useCloseScreen } from './useCloseScreen';

/**
 * For a screen that holds something which would be lost: whichever way the user leaves, `ask` is called instead, with
 * what then closes the screen, and the signal that takes its question back. A sign-out asks nobody. Gives what to call
 * when the screen closes by itself: an answer would then close the next one.
 */
export function useBeforeLeaving(isHeld: boolean, ask: (leave: () => void, signal: AbortSignal) => void): () => void {
  const navigation = useNavigation();
  const isAsked = useSession().status === 'ready' && isHeld;
  const question = useRef<AbortController>(null);
  const takeBack = () => question.current?.abort();
  useUnsavedWork(isHeld);
  usePreventRemove(isAsked, ({ data }) => {
    takeBack();
    question.current = new AbortController();
    const { signal } = question.current;
    ask(() => {
      if (!signal.aborted) navigation.dispatch(data.action);
    }, signal);
  });
  useEffect(() => {
    // Over another screen, such as one that a notification has opened, leaving would close that one.
    const stop = navigation.addListener('blur', () => question.current?.abort());
    return () => {
      stop();
      question.current?.abort();
    };
  }, [navigation]);

  // The router takes a browser's Back for a new state of the whole app, and closes the screens in it unasked.
  const close = useEffectEvent(useCloseScreen());
  useEffect(() => {
    if (!isAsked) return;
    return onBrowserBack(() => {
      const isShown = navigation.isFocused();
      if (isShown) close();
      return isShown;
    });
  }, [isAsked, navigation]);

  return takeBack;
}
