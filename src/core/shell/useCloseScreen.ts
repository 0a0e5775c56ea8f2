import { useNavigation, useRouter } from 'expo-router';

/**
 * Goes back from this screen, or to the start when a link opened it and nothing lies below. Does nothing once the user
 * has left: an answer that comes late must not close the screen that they went to.
 */
export function useCloseScreen(): () => void {
  const router = useRouter();
  const navigation = useNavigation();
  return () => {
    if (!navigation.isFocused()) return;
    if (router.canGoBack()) router.back();
    else router.replace('/');
  };
}
