/*
 * Works out which route parameters a screen can read by scanning source text, without running it.
 * `parametersOf` starts at the screen's file, follows imports from module to module, and joins the
 * names found there with those in the route's brackets. A file whose parameters can't be told from
 * its text throws instead of being passed over. Paths are relative, so the working directory must
 * be the project's root.
 */
import { existsSync, readFileSync } from 'node:fs';
import { dirname, join } from 'node:path';

/** Read as text: these modules import what runs only inside the app. */
function namesListed(file: string, list: RegExp, name: RegExp): string[] {
  const names = readFileSync(file, 'utf8').match(list)?.join().match(name);
  if (!names) throw new Error(`${file} no longer lists parameters as ${list}.`);
  return names;
}

const FEED_PARAMS = namesListed('src/features/market/feedParams.ts', /_PARAMS = \[[^\]]+/g, /(?<=')\w+/g);
const UPLOAD_PARAMS = namesListed('src/uploader/routeParams.ts', /RouteParams = \{[^}]+/g, /\w+(?=\??: string)/g);

/** Files that take all parameters from the router at once, so that their source doesn't name them. */
const READ_AT_ONCE: Record<string, readonly string[]> = {
  'src/core/screen/useTextParams.ts': [],
  'src/screens/market/feed.tsx': FEED_PARAMS,
  'src/screens/market/filters.tsx': FEED_PARAMS,
  'src/screens/upload.tsx': UPLOAD_PARAMS,
};

function namesIn(file: string, source: string): string[] {
  // A file that takes everything at once but has no entry gives undefined, which throws below; an
  // empty entry is a valid answer.
  const atOnce = /\buse(Local|Global)SearchParams\b/.test(source) ? READ_AT_ONCE[file] : [];
  const lists = [...source.matchAll(/\buseTextParams\(([^)]*)\)/g)].map(([, list = '']) => list);
  // Each call must list quoted words, as in `'ulid', 'type'`: a variable, a spread or an empty
  // call throws.
  if (!atOnce || lists.some((list) => !/^(\s*'\w+',?)+\s*$/.test(list))) {
    throw new Error(`Which parameters does ${file} read? Spell them out in useTextParams, or add to READ_AT_ONCE.`);
  }
  return [...atOnce, ...(lists.join().match(/\w+/g) ?? [])];
}

function importsOf(file: string, source: string): string[] {
  // Only `@/` and relative paths match, so packages are left out, and so is a path with no
  // TypeScript file behind it.
  return [...source.matchAll(/(?:from |import\()'(@\/|\.)([^']+)'/g)]
    .map(([, start, rest = '']) => (start === '@/' ? join('src', rest) : join(dirname(file), start + rest)))
    .flatMap((module) => [`${module}.ts`, `${module}.tsx`, `${module}/index.ts`].find(existsSync) ?? []);
}

const modules = new Map<string, { names: string[]; imports: string[] }>();

function moduleAt(file: string) {
  const known = modules.get(file);
  if (known) return known;
  const source = readFileSync(file, 'utf8');
  const module = { names: namesIn(file, source), imports: importsOf(file, source) };
  modules.set(file, module);
  return module;
}

/** The parameters in a route's brackets, and those that its screen or anything that it imports reads. */
export function parametersOf(route: string): string[] {
  const files = new Set([`src/screens/${route}.tsx`]);
  // The loop over a Set also visits what is added meanwhile. So it reaches indirect imports, and
  // still ends when modules import each other.
  for (const file of files) for (const imported of moduleAt(file).imports) files.add(imported);
  const inBrackets = route.match(/\w+(?=\])/g) ?? [];
  return [...new Set([...inBrackets, ...[...files].flatMap((file) => moduleAt(file).names)])];
}
