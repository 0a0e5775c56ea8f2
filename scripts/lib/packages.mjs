import { existsSync, readFileSync } from 'node:fs';
import { ROOT, run } from './run.mjs';
import { stop } from './stop.mjs';

const readPackages = (file) => JSON.parse(readFileSync(`${ROOT}${file}`, 'utf8')).packages;

/** Whether what lies in node_modules is what the lock file names; packages for other systems may be missing. */
function isInstalled() {
  if (!existsSync(`${ROOT}node_modules/.package-lock.json`)) return false;
  const installed = readPackages('node_modules/.package-lock.json');
  return Object.entries(readPackages('package-lock.json')).every(([path, wanted]) => {
    if (path === '') return true;
    const found = installed[path];
    return found ? found.version === wanted.version : wanted.optional === true || wanted.devOptional === true;
  });
}

/** Installs packages when they are missing or when the lock file has changed; otherwise it needs no network. */
export async function installPackages() {
  if (isInstalled()) return;
  console.log('Installing packages. This takes a minute the first time.');
  const how = existsSync(`${ROOT}node_modules`) ? ['install', '--no-save'] : ['ci'];
  const { ok } = await run('npm', [...how, '--no-audit', '--no-fund', '--loglevel=error'], { live: true });
  if (!ok) stop('The packages could not be installed: npm says why above. The first start needs the package registry.');
}
