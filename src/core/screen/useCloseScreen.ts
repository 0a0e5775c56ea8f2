import { useNavigation } from 'expo-router';
import { NavigationRouteContext } from 'expo-router/react-navigation';
import { use } from 'react';
import { useRouter } from './useRouter';

/**
 * Closes this screen: it goes back, or to the start when a link opened it and nothing lies below. A form whose save
 * ends after the user has opened something else goes from under that: it would wait there with what is saved already.
 */
export function useCloseScreen(): () => void {
  const router = useRouter();
  const navigation = useNavigation();
  const source = use(NavigationRouteContext)?.key;

  function closeCovered() {
    const stack = navigation.getState();
    // Not a tab, nor the first screen, nor one that has gone already.
    if (!source || stack?.type !== 'stack' || stack.routes.findIndex(({ key }) => key === source) < 1) return;
    navigation.dispatch({ type: 'POP', payload: { count: 1 }, target: stack.key, source });
  }

  return () => {
    if (!navigation.isFocused()) closeCovered();
    else if (router.canGoBack()) router.back();
    else router.replace('/');
  };
}
