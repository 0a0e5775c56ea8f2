import * as Updates from 'expo-updates';

/** Replacement of the app's code over the air. */
export const updates = {
  /** A build for development runs the code of the developer's machine. */
  isEnabled: Updates.isEnabled && !__DEV__,
  /** Whether the server has a newer bundle. */
  check: async (): Promise<boolean> => (await Updates.checkForUpdateAsync()).isAvailable,
  /** Downloads it; false when it turns out to be the one that runs. */
  fetch: async (): Promise<boolean> => (await Updates.fetchUpdateAsync()).isNew,
  /** Starts the app again on the newest bundle. */
  reload: (): Promise<void> => Updates.reloadAsync(),
};
