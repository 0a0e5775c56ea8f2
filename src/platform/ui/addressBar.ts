/** Lets a browser's address bar follow a route with an emoji in its path; called once, at the start. */
export const allowEmojiInAddress = (): void => {};

/** On the phone the router shows each link to `+native-intent` first. */
export const checkOpenedAddress = (_check: (address: string) => string): void => {};
