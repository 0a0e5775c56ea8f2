import { accessSync, constants } from 'node:fs';
import { delimiter, join } from 'node:path';
import { run } from './run.mjs';
import { stop } from './stop.mjs';

// The build without windows comes first: it opens a page in two thirds of the time.
const NAMES = ['chromium-headless-shell', 'chromium', 'chromium-browser', 'google-chrome', 'google-chrome-stable'];

function isProgram(path) {
  try {
    accessSync(path, constants.X_OK);
    return true;
  } catch {
    return false;
  }
}

const findOnPath = (names) =>
  names.flatMap((name) => process.env.PATH.split(delimiter).map((folder) => join(folder, name))).find(isProgram);

/** The browser for the journeys: the one named by CHROMIUM_PATH, else one on PATH, else Debian's, installed now. */
export async function findChromium() {
  const named = process.env.CHROMIUM_PATH;
  if (named) return isProgram(named) ? named : stop(`CHROMIUM_PATH is "${named}", and no program lies there.`);
  const found = findOnPath(NAMES);
  if (found) return found;
  if (process.getuid?.() === 0 && findOnPath(['apt-get'])) {
    console.log('Installing Chromium for the journeys.');
    const env = { DEBIAN_FRONTEND: 'noninteractive' };
    await run('apt-get', ['update', '-q'], { env });
    const packages = ['chromium-headless-shell', 'fonts-liberation'];
    const { output } = await run('apt-get', ['install', '-yq', '--no-install-recommends', ...packages], { env });
    const installed = findOnPath(NAMES);
    if (installed) return installed;
    console.error(output.trim().split('\n').slice(-5).join('\n'));
  }
  return stop(
    'The journeys need Chromium: install it (on Debian "apt-get install chromium"), or set CHROMIUM_PATH to where it lies.',
  );
}
