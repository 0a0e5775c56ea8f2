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
    const routes = stack?.routes.filter(({ key }) => key !== source);
    // Not a tab, nor a screen that has gone already.
    if (stack?.type !== 'stack' || !routes || routes.length === stack.routes.length) return;
    // A step back would leave the first screen where it is.
    navigation.dispatch({ type: 'RESET', payload: { ...stack, routes, index: routes.length - 1 } });
  }

  return () => {
    if (!navigation.isFocused()) closeCovered();
    else if (router.canGoBack()) router.back();
    else router.replace('/');
  };
}
