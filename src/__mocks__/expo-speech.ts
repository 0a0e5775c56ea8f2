/** A speech engine without voices, for every test; a test reads and sets it through `jest.mocked`. */
export const maxSpeechInputLength = 4000;
export const getAvailableVoicesAsync = jest.fn(async () => []);
export const isSpeakingAsync = jest.fn(async () => false);
export const speak = jest.fn();
export const stop = jest.fn(async () => {});
