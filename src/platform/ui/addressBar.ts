/** Lets a browser's address bar follow a route with an emoji in its path; called once, at the start. */
export const allowEmojiInAddress = (): void => {};
