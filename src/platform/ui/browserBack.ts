/** Calls for a browser's own Back button; when that gives true, the browser stays. Returns the function that ends this. */
export function onBrowserBack(_listener: () => boolean): () => void {
  return () => {};
}
