import { createHash } from 'node:crypto';
import { existsSync, mkdirSync, readdirSync, readFileSync, renameSync, rmSync, writeFileSync } from 'node:fs';
import { basename } from 'node:path';
import { parseEnv } from 'node:util';
import { gzipSync } from 'node:zlib';
import { expo, ROOT } from './run.mjs';

export const WEB_ROOT = `${ROOT}dist/web`;
/** The journeys' own build: it may have other settings, and `npm start` must not replace it while they run. */
export const JOURNEYS_ROOT = `${ROOT}dist/journeys`;

const SOURCES = [
  'src',
  'assets',
  'public',
  'app.config.ts',
  'settings.ts',
  'babel.config.js',
  'metro.config.js',
  'package-lock.json',
  'scripts/lib/web-build.mjs',
];

/** The settings in a file such as `.env`. */
export const settingsIn = (file) => (existsSync(ROOT + file) ? parseEnv(readFileSync(ROOT + file, 'utf8')) : {});

function* filesUnder(path) {
  if (!existsSync(ROOT + path)) return;
  const entries = readdirSync(ROOT + path, { withFileTypes: true }).sort((a, b) => (a.name < b.name ? -1 : 1));
  for (const entry of entries) {
    const inner = `${path}/${entry.name}`;
    if (entry.isDirectory()) yield* filesUnder(inner);
    else if (!/\.test\.tsx?$/.test(entry.name)) yield inner;
  }
}

function sourceHash(env) {
  const hash = createHash('sha256');
  const all = { ...settingsIn('.env'), ...settingsIn('.env.local'), ...process.env, ...env };
  const settings = Object.entries(all).filter(([name]) => /^(EXPO_PUBLIC|TARVELO)_/.test(name));
  hash.update(JSON.stringify(settings.sort()));
  for (const source of SOURCES) {
    const files = /^(src|assets|public)$/.test(source) ? filesUnder(source) : existsSync(ROOT + source) ? [source] : [];
    for (const file of files) hash.update(`\0${file}\0`).update(readFileSync(ROOT + file));
  }
  return hash.digest('hex');
}

/**
 * Splits the app's script in two halves, which a browser reads side by side. While they are on their way it builds its
 * first date formatter: that is slow, and the trip on Home would have to wait for it.
 */
function halveApp(folder) {
  const page = readFileSync(`${folder}/index.html`, 'utf8');
  const [tag, path] = /<script src="([^"]+)" defer><\/script>/.exec(page);
  const app = readFileSync(folder + path, 'utf8');
  // Each module of the bundle begins with `__d(`: the cut lies between two of them.
  const middle = app.indexOf('\n__d(', app.length / 2) + 1;
  const tags = [app.slice(0, middle), app.slice(middle)].map((half, index) => {
    const place = path.replace('.js', `-${index + 1}.js`);
    writeFileSync(folder + place, half);
    return tag.replace(path, place);
  });
  rmSync(folder + path);
  const warmUp = '<script>setTimeout(() => new Intl.DateTimeFormat())</script>';
  writeFileSync(`${folder}/index.html`, page.replace(tag, tags.join('') + warmUp));
}

/** Lays a compressed copy beside each script, so that the back end needn't compress it for every request. */
function compressScripts(folder) {
  for (const name of readdirSync(folder, { recursive: true }).filter((name) => /\.(js|css)$/.test(name))) {
    writeFileSync(`${folder}/${name}.gz`, gzipSync(readFileSync(`${folder}/${name}`)));
  }
}

function isRunning(id) {
  try {
    return process.kill(id, 0);
  } catch {
    return false;
  }
}

/** A folder for this process alone, since two may build at the same time. What an interrupted build left goes. */
function ownFolder(root) {
  mkdirSync(`${ROOT}dist`, { recursive: true });
  for (const name of readdirSync(`${ROOT}dist`)) {
    const [, id] = /^(?:web|journeys)-(\d+)/.exec(name) ?? [];
    if (id && !isRunning(Number(id))) rmSync(`${ROOT}dist/${name}`, { recursive: true, force: true });
  }
  return `${root}-${process.pid}`;
}

/** Builds the web app into `root` when something that goes into it has changed. `env` wins over all settings. */
export async function buildWeb({ root = WEB_ROOT, env = {}, onBuild = () => {} } = {}) {
  const stamp = `${ROOT}.cache/${basename(root)}-build`;
  const settings = { ...env, EXPO_PUBLIC_API_URL: 'self' };
  const hash = sourceHash(settings);
  if (existsSync(`${root}/index.html`) && existsSync(stamp) && readFileSync(stamp, 'utf8') === hash) {
    return { ok: true, output: '', built: false };
  }
  onBuild();
  // Built beside the old one, so that a failed or interrupted build leaves nothing half done.
  const fresh = ownFolder(root);
  const result = await expo(['export', '-p', 'web', '--output-dir', fresh], { env: settings });
  if (result.ok) {
    halveApp(fresh);
    compressScripts(`${fresh}/_expo`);
    rmSync(stamp, { force: true });
    if (existsSync(root)) renameSync(root, `${fresh}-old`);
    renameSync(fresh, root);
    rmSync(`${fresh}-old`, { recursive: true, force: true });
    mkdirSync(`${ROOT}.cache`, { recursive: true });
    writeFileSync(stamp, hash);
  }
  return { ...result, built: true };
}

/** What a browser loads before it can show anything: the page and the scripts and styles that it names. */
export function firstPageSize(root) {
  const page = readFileSync(`${root}/index.html`);
  const named = [...page.toString().matchAll(/(?:src|href)="(\/[^"]+\.(?:js|css))"/g)].map(([, path]) => path);
  const parts = [page, ...named.map((path) => readFileSync(root + path))];
  const sum = (sizes) => sizes.reduce((total, size) => total + size, 0);
  return { bytes: sum(parts.map((part) => part.length)), packed: sum(parts.map((part) => gzipSync(part).length)) };
}
