/** A date picker that nobody answers, for every test. */
export const DateTimePickerAndroid = { open: () => {} };
