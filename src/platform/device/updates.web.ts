/** A browser loads the newest code by itself. */
export const updates = {
  isEnabled: false,
  check: async (): Promise<boolean> => false,
  fetch: async (): Promise<boolean> => false,
  reload: async (): Promise<void> => window.location.reload(),
};
