import { AppState } from 'react-native';

type ForegroundState = 'active' | 'inactive' | 'background';

/** The system also has names for "not known yet", which only the start of the app sees. */
const known = (state: string | null): ForegroundState =>
  state === 'background' || state === 'inactive' ? state : 'active';

export const foregroundState = (): ForegroundState => known(AppState.currentState);

/** Returns the function that ends the listening. */
export function onForegroundChange(listener: (state: ForegroundState) => void): () => void {
  const subscription = AppState.addEventListener('change', (state) => listener(known(state)));
  return () => subscription.remove();
}
