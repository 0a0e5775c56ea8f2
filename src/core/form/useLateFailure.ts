import { NavigationContext } from 'expo-router/react-navigation';
import { use, useEffect, useRef } from 'react';
import { useTexts } from '@/i18n/i18n';
import { showDialog } from '@/platform/ui/dialogs';
import { failureText } from './failures';

/**
 * For a form that can be closed or covered while it is being sent: nobody would see what it says of a failure. Gives
 * what says it in a dialog then, under the form's title, and tells whether the form was out of sight. `useForm` has it.
 */
export function useLateFailure(title: string) {
  const { t } = useTexts();
  const navigation = use(NavigationContext);
  const isMounted = useRef(false);
  useEffect(() => {
    isMounted.current = true;
    return () => {
      isMounted.current = false;
    };
  }, []);

  return (failure: unknown, text = failureText(failure, t), isHidden = false): boolean => {
    if (isMounted.current && !isHidden && navigation?.isFocused() !== false) return false;
    showDialog({ title, message: text });
    return true;
  };
}
