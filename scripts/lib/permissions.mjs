/** The permissions that a manifest asks for, and those that it takes away from the libraries. */
function readPermissions(manifest) {
  const asked = new Set();
  const removed = new Set();
  const elements = manifest.replace(/<!--[\s\S]*?-->/g, '').match(/<uses-permission\b[^>]*>/g) ?? [];
  for (const element of elements) {
    const name = /android:name="([^"]+)"/.exec(element)?.[1];
    if (name) (/tools:node="remove"/.test(element) ? removed : asked).add(name);
  }
  return { asked, removed };
}

/** Holds what the built app would ask for against the list. Gives one line for each difference. */
export function comparePermissions({ app, libraries, list }) {
  const { asked, removed } = readPermissions(app);
  const origins = new Map([...asked].map((name) => [name, 'the app configuration']));
  for (const [library, manifest] of Object.entries(libraries)) {
    for (const name of readPermissions(manifest).asked) if (!origins.has(name)) origins.set(name, library);
  }
  const merged = [...origins].filter(([name]) => !removed.has(name));
  const tooMany = merged.filter(([name]) => !list.includes(name));
  const tooFew = list.filter((name) => !merged.some(([found]) => found === name));
  return [
    ...tooMany.map(([name, origin]) => `${name} is asked for by ${origin}: list it or block it in app.config.ts.`),
    ...tooFew.map((name) => `${name} is on the list in app.config.ts, but the built app would not ask for it.`),
  ];
}
