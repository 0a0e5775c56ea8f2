import { existsSync, mkdirSync, readFileSync, rmSync, statSync } from 'node:fs';
import { findChromium } from './chromium.mjs';
import { expo, ROOT, run, tool } from './run.mjs';
import { buildWeb, firstPageSize, JOURNEYS_ROOT, settingsIn } from './web-build.mjs';

const MOST_BUNDLE_BYTES = 12e6;

const megabytes = (bytes) => `${(bytes / 1e6).toFixed(2)} MB`;

const node = (script, options) => run(process.execPath, [`scripts/${script}`], options);

/** Runs a test tool that writes a report, and counts in that. */
async function countedBy(report, start, count) {
  rmSync(ROOT + report, { force: true });
  mkdirSync(`${ROOT}.cache`, { recursive: true });
  const result = await start();
  // Without a report the tool itself has failed, and the step counts as one failure.
  return existsSync(ROOT + report) ? { ...result, ...count(JSON.parse(readFileSync(ROOT + report, 'utf8'))) } : result;
}

async function types() {
  const routes = await node('route-types.mjs');
  if (!routes.ok) return routes;
  const projects = ['tsconfig.phone.json', 'tsconfig.web.json', 'tsconfig.json'];
  const checks = await Promise.all(projects.map((project) => tool('tsc', ['-p', project])));
  return { ok: checks.every(({ ok }) => ok), output: checks.map(({ output }) => output).join('') };
}

const isFile = (file) => statSync(ROOT + file, { throwIfNoEntry: false })?.isFile();

function unit(files, live) {
  const report = '.cache/unit.json';
  // A name with brackets is a file here, not a pattern.
  const named = files.length > 0 && files.every(isFile) ? ['--runTestsByPath'] : [];
  const args = ['--json', `--outputFile=${report}`, ...named, ...files];
  return countedBy(
    report,
    async () => {
      // A phone whose language the app doesn't speak: English would hide a format that was given no language.
      const start = () => tool('jest', args, { live, minutes: 15, env: { LC_ALL: 'pl_PL.UTF-8' } });
      const first = await start();
      // Seen once, on a machine under heavy load: every worker idle, and Jest waiting for ever. The cause is unknown.
      return first.stuck ? start() : first;
    },
    ({ numPassedTests, numFailedTests, numPendingTests, numRuntimeErrorTestSuites }) => ({
      passed: numPassedTests,
      failed: numFailedTests + numRuntimeErrorTestSuites,
      skipped: numPendingTests,
    }),
  );
}

async function bundle() {
  const folder = 'dist/android';
  // As Gradle compiles a release: what a debugger needs goes into a source map beside the bundle, not into it.
  const result = await expo(['export', '-p', 'android', '--source-maps', '--output-dir', folder]);
  if (!result.ok) return result;
  const { fileMetadata } = JSON.parse(readFileSync(`${ROOT}${folder}/metadata.json`, 'utf8'));
  const file = fileMetadata.android.bundle;
  if (!file.endsWith('.hbc')) return { ok: false, output: `${file} is not Hermes bytecode.` };
  const { size } = statSync(`${ROOT}${folder}/${file}`);
  const note = `Android bundle ${megabytes(size)}`;
  if (size > MOST_BUNDLE_BYTES) return { ok: false, output: `${note}, more than ${megabytes(MOST_BUNDLE_BYTES)}.` };
  return { ...result, note };
}

/** The journeys know the app as `.env` makes it, not as somebody's own settings do. */
const buildForJourneys = () => buildWeb({ root: JOURNEYS_ROOT, env: settingsIn('.env') });

async function web() {
  const result = await buildForJourneys();
  if (!result.ok) return result;
  const { bytes, packed } = firstPageSize(JOURNEYS_ROOT);
  return { ...result, note: `first page ${megabytes(bytes)}, ${megabytes(packed)} compressed` };
}

async function e2e(files, live) {
  const build = await buildForJourneys();
  if (!build.ok) return build;
  const env = { CHROMIUM_PATH: await findChromium() };
  return countedBy(
    '.cache/e2e.json',
    () => tool('playwright', ['test', ...files], { live, env }),
    ({ stats, errors }) => ({
      passed: stats.expected + stats.flaky,
      failed: stats.unexpected + errors.length,
      skipped: stats.skipped,
      note: stats.flaky > 0 ? `${stats.flaky} only at the second try` : '',
    }),
  );
}

/**
 * The steps of `npm test`. Each gives `ok` and its output, and where it has them its tests (`passed`, `failed`,
 * `skipped`) and a `note`. `files` are what the command line names; `live` shows the output as it comes.
 */
export const STEPS = {
  lint: (files, live) => tool('biome', ['check', '--error-on-warnings', ...files], { live }),
  types,
  unit,
  bundle,
  manifest: async () => {
    const result = await node('check-manifest.mjs');
    return { ...result, note: result.output.trim() };
  },
  web,
  e2e,
};
