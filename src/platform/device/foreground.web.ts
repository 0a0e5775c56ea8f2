/**
 * Derives the app's state from the visibility of the page, both on request and on each change;
 * 'inactive' is never reported here.
 */
type ForegroundState = 'active' | 'inactive' | 'background';

export const foregroundState = (): ForegroundState =>
  document.visibilityState === 'visible' ? 'active' : 'background';

export function onForegroundChange(listener: (state: ForegroundState) => void): () => void {
  const report = () => listener(foregroundState());
  document.addEventListener('visibilitychange', report);
  return () => document.removeEventListener('visibilitychange', report);
}
