import { onForegroundChange } from '../device/foreground';
import { onConnectivityChange } from './connectivity';

/** Calls whenever the connection returns, or the app to the front: what has failed may work now. */
export function onComeback(listener: () => void): () => void {
  const stopConnectivity = onConnectivityChange((online) => online && listener());
  const stopForeground = onForegroundChange((state) => state === 'active' && listener());
  return () => {
    stopConnectivity();
    stopForeground();
  };
}
