import { BackHandler } from 'react-native';

/** Takes over the system's back key until the returned function is called. The latest to ask gets it. */
export function onBackKey(goBack: () => void): () => void {
  const listening = BackHandler.addEventListener('hardwareBackPress', () => {
    goBack();
    return true;
  });
  return () => listening.remove();
}
