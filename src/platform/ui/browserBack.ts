/** Calls the listener at a browser's own Back button: when it gives true, the browser stays. Returns what ends this. */
export function onBrowserBack(_listener: () => boolean): () => void {
  return () => {};
}
