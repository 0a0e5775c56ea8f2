import * as paths from 'expo-router/build/fork/getPathFromState-forks';

const withEncodedEmoji = (value: unknown) =>
  typeof value === 'string' ? value.replace(/[\uD800-\uDBFF][\uDC00-\uDFFF]/g, encodeURIComponent) : value;

/**
 * The router encodes each half of an emoji alone, which throws, and then never writes the address bar or the history
 * again. It has no setting for this, so it gets emoji that are encoded already; it decodes twice when it reads them.
 */
export function allowEmojiInAddress(): void {
  const write = paths.getPathWithConventionsCollapsed;
  const getPathWithConventionsCollapsed: typeof write = (options) => {
    const params = Object.entries(options.params).map(([name, value]) => [name, withEncodedEmoji(value)]);
    return write({ ...options, params: Object.fromEntries(params) });
  };
  Object.assign(paths, { getPathWithConventionsCollapsed });
}

/**
 * Opens another address instead, where `check` changes the one that somebody brought along. The router has read that
 * already, so the page starts anew. After a reload the address is one that the app wrote itself.
 */
export function checkOpenedAddress(check: (address: string) => string): void {
  const { pathname, search, hash } = window.location;
  const opened = pathname + search + hash;
  const checked = check(opened);
  if (window.history.state === null && checked !== opened) window.location.replace(checked);
}
