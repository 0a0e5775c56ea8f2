/** Lets a browser's address bar follow a route with an emoji in its path; called once, at the start. */
export const allowEmojiInAddress = (): void => {};

/** Corrects the address that a browser was opened with. A phone's links go through `+native-intent` for that. */
export const checkOpenedAddress = (_check: (address: string) => string): void => {};
