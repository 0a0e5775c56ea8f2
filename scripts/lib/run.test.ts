/** @jest-environment node */
import { spawn } from 'node:child_process';
import { once } from 'node:events';

const PROGRAM = `console.log('began'); setTimeout(() => console.log('went on'), 3000)`;
const SCRIPT = `
  import { run } from './scripts/lib/run.mjs';
  await run(process.execPath, ['-e', ${JSON.stringify(PROGRAM)}], { live: true });
`;

test('a program ends together with the script that has started it', async () => {
  const script = spawn(process.execPath, ['--input-type=module', '-e', SCRIPT]);
  let output = '';
  script.stdout.on('data', (chunk) => {
    output += chunk;
    script.kill();
  });
  // The program holds the same pipe: it closes once both have ended.
  await once(script, 'close');
  expect(output).toBe('began\n');
});
