/** A browser's own back button leaves the page: nothing in it can take it over. */
export const onBackKey =
  (_goBack: () => void): (() => void) =>
  () => {};
