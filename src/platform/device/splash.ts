import { hide, preventAutoHideAsync } from 'expo-splash-screen';

/** Keeps the system's splash screen up until `hideSplash`. A browser has none: there both do nothing. */
export function holdSplash(): void {
  preventAutoHideAsync().catch(() => {
    // Too late to hold it: the system has hidden it already.
  });
}

export const hideSplash = hide;
