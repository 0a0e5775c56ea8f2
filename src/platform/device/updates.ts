import * as Updates from 'expo-updates';

/** Replacement of the app's code over the air. */
export const updates = {
  /** A build for development runs the code of the developer's machine. */
  isEnabled: Updates.isEnabled && !__DEV__,
  /** Whether the server has a newer bundle, or wants the one back that the app was built with. */
  check: async (): Promise<boolean> => {
    const { isAvailable, isRollBackToEmbedded } = await Updates.checkForUpdateAsync();
    return isAvailable || isRollBackToEmbedded;
  },
  /** Gets it ready; false when it turns out to be the one that runs. */
  fetch: async (): Promise<boolean> => {
    const { isNew, isRollBackToEmbedded } = await Updates.fetchUpdateAsync();
    return isNew || isRollBackToEmbedded;
  },
  /** Starts the app again on the newest bundle. */
  reload: (): Promise<void> => Updates.reloadAsync(),
};
