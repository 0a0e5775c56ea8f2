import { useRouter } from './useRouter';

/** Goes back from this screen, or to the start when a link opened it and nothing lies below. */
export function useCloseScreen(): () => void {
  const router = useRouter();
  return () => {
    if (router.canGoBack()) router.back();
    else router.replace('/');
  };
}
