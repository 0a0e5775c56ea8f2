/** @jest-environment node */
import { readdirSync, readFileSync } from 'node:fs';
import { dirname, join } from 'node:path';

const featureOf = (path: string) => /^(?:@|src)\/features\/([^/]+)/.exec(path)?.[1];

/** Every import from one feature into another. Tests may put any features together. */
const crossings = readdirSync('src/features', { recursive: true, encoding: 'utf8' })
  .filter((file) => /(?<!\.test|\.testing)\.tsx?$/.test(file))
  .map((file) => `src/features/${file}`)
  .flatMap((file) =>
    [...readFileSync(file, 'utf8').matchAll(/(?:from |import |import\(|require\()'([^']+)'/g)].map(([, path = '']) => ({
      from: featureOf(file),
      to: featureOf(path.startsWith('.') ? join(dirname(file), path) : path),
      line: `${file} imports ${path}`,
    })),
  )
  .filter(({ from, to }) => to !== undefined && to !== from);

// The linter sees one file at a time. What two features need of each other the screen above them passes on.
test('no two features import each other', () => {
  const mutual = crossings.filter(({ from, to }) => crossings.some((back) => back.from === to && back.to === from));
  expect(mutual.map(({ line }) => line)).toEqual([]);
});
