/*
 * Reads the source tree as text and holds it to two rules on what the phone keeps for an account:
 * its clearing code is loaded at the start, and its folders are named in one place.
 */
import { readdirSync, readFileSync } from 'node:fs';

const FILES = readdirSync('src', { recursive: true, encoding: 'utf8' });
const read = (file: string) => readFileSync(`src/${file}`, 'utf8');

test('the start loads every accountData.ts, since a sign-out may come before its feature is used', () => {
  const layout = read('screens/_layout.tsx');
  // Takes 'features/x/accountData.ts' but not 'core/session/accountData.ts'.
  const files = FILES.filter((file) => /(?<!core\/session)\/accountData\.ts$/.test(file));
  // With no files found, the next check would pass without checking anything.
  expect(files).not.toEqual([]);
  expect(files.filter((file) => !layout.includes(`import '@/${file.replace(/\.ts$/, '')}';`))).toEqual([]);
});

test('files are kept only in folders that a sign-out clears', () => {
  // Tests, test helpers and the platform folder itself may name the folders.
  const sources = FILES.filter((file) => /(?<!\.test|\.testing)\.tsx?$/.test(file) && !file.startsWith('platform/'));
  expect(sources.filter((file) => /\b(document|cache)Folder\b/.test(read(file)))).toEqual([
    'core/session/localUserData.ts',
  ]);
});
