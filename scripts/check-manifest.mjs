// Makes the Android project in a temporary folder and holds the permissions that the app would ask for
// against the list in app.config.ts. What Gradle downloads while it builds an APK can't be seen here.
import './lib/node-version.mjs';
import { copyFileSync, existsSync, mkdtempSync, readdirSync, readFileSync, rmSync, symlinkSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { tsImport } from 'tsx/esm/api';
import { comparePermissions } from './lib/permissions.mjs';
import { expo, ROOT, tool } from './lib/run.mjs';
import { stop } from './lib/stop.mjs';

const MANIFEST = 'src/main/AndroidManifest.xml';
/**
 * `android` must be on this list: folders are linked into the copy, so the prebuild would
 * otherwise write through the link into the project's own one instead of making it anew.
 */
const LEFT_OUT = ['.git', '.expo', '.cache', 'dist', 'android', 'ios'];

async function appManifest() {
  const copy = mkdtempSync(join(tmpdir(), 'tarvelo-manifest-'));
  for (const entry of readdirSync(ROOT, { withFileTypes: true })) {
    if (LEFT_OUT.includes(entry.name)) continue;
    // Linking spares copying whole trees such as node_modules. Files are copied, so that a
    // prebuild that rewrites package.json changes the copy alone.
    if (entry.isDirectory()) symlinkSync(ROOT + entry.name, join(copy, entry.name));
    else copyFileSync(ROOT + entry.name, join(copy, entry.name));
  }
  const { ok, output } = await expo(['prebuild', '-p', 'android', '--no-install'], { cwd: copy });
  const manifest = ok && readFileSync(join(copy, 'android/app', MANIFEST), 'utf8');
  // Goes before `stop`, which ends the process, so that a failed prebuild leaves no folder behind
  // either.
  rmSync(copy, { recursive: true, force: true });
  return manifest || stop(output);
}

async function linkedFolders() {
  const asked = [
    ['resolve', '-p', 'android', '--json'],
    ['react-native-config', '-p', 'android', '--json'],
  ];
  const answers = await Promise.all(asked.map((args) => tool('expo-modules-autolinking', args)));
  const [expoModules, others] = answers.map(({ ok, output }) => (ok ? JSON.parse(output) : stop(output)));
  // Pairs of name and folder. A name can come up more than once, as with a package that has two
  // Android projects.
  return [
    ['react-native', `${others.reactNativePath}/ReactAndroid`],
    ...expoModules.modules.flatMap(({ packageName, projects }) =>
      projects.map(({ sourceDir }) => [packageName, sourceDir]),
    ),
    ...Object.values(others.dependencies).map(({ name, platforms }) => [name, platforms.android.sourceDir]),
  ];
}

const [app, folders, config] = await Promise.all([
  appManifest(),
  linkedFolders(),
  tsImport('../app.config.ts', import.meta.url),
]);
const libraries = {};
for (const [name, folder] of folders) {
  const manifest = join(folder, MANIFEST);
  // Manifests under one name are joined, since a plain assignment would lose the permissions of
  // the first. A folder without a manifest at this path is passed over and isn't in the count
  // printed at the end.
  if (existsSync(manifest)) libraries[name] = `${libraries[name] ?? ''}${readFileSync(manifest, 'utf8')}`;
}
const list = config.ANDROID_PERMISSIONS;
const differences = comparePermissions({ app, libraries, list });
if (differences.length > 0) stop(differences.join('\n'));
console.log(`${list.length} permissions, as listed (${Object.keys(libraries).length} libraries looked at)`);
