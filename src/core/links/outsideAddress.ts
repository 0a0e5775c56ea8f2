/** A real broker's page shows these as the broker's own. Only the app itself may give them. */
const CONTACT = ['phone', 'ext', 'email', 'contact'];

/**
 * The address that somebody else's link names, without the parameters that only the app may give. It is read as the
 * router reads it: dots in the path lead elsewhere, and names may be encoded.
 */
export function outsideAddress(link: string): string {
  // With two slashes, or what counts as one, the first folder would be taken for a host.
  const path = link.replace(/^[\s\\/]*/, '/');
  const { pathname, searchParams, hash } = new URL(path, 'file:');
  // The router takes a parameter called `screen` for a screen inside the one that is named, and the app starts blank. On
  // the way to a tab it takes one called `state` for the tabs' own state, and the app crashes. Only the market reads one: a
  // state of the country.
  const refused = ['screen', ...(/^\/market\/\w/.test(pathname) ? [] : ['state']), ...CONTACT];
  const found = refused.filter((name) => searchParams.has(name));
  if (found.length === 0) return path;
  for (const name of found) searchParams.delete(name);
  const query = searchParams.toString();
  return pathname + (query && `?${query}`) + hash;
}
