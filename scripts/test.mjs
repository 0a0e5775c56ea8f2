// `npm test` runs every step, `npm test -- unit src/x.test.ts` one step, or one file of it.
import './lib/node-version.mjs';
import { availableParallelism, totalmem } from 'node:os';
import { findChromium } from './lib/chromium.mjs';
import { installPackages } from './lib/packages.mjs';
import { STEPS } from './lib/steps.mjs';
import { stop } from './lib/stop.mjs';

const names = Object.keys(STEPS);
const args = process.argv.slice(2);
const files = args.filter((arg) => !names.includes(arg));
const chosen = args.filter((arg) => names.includes(arg));
if (files.length > 0 && chosen.length !== 1) {
  stop(`"${files[0]}" is no step: name one of ${names.join(', ')}, and files after it.`);
}
const wanted = chosen.length > 0 ? chosen : names;
const live = wanted.length === 1;

// A missing browser shows at once, not after minutes of other steps.
if (wanted.includes('e2e')) await findChromium();
await installPackages();

const total = { passed: 0, failed: 0, skipped: 0 };

async function runStep(name) {
  const start = performance.now();
  const { ok, output, note = '', ...tests } = await STEPS[name](files, live);
  // A step without tests of its own counts as one. So does a tool that fails although none of its tests did.
  const { passed = ok ? 1 : 0, skipped = 0 } = tests;
  const failed = ok ? 0 : Math.max(1, tests.failed ?? 0);
  total.passed += passed;
  total.failed += failed;
  total.skipped += skipped;
  const seconds = `${Math.round((performance.now() - start) / 1000)} s`;
  const counted = tests.passed === undefined ? '' : `${passed} passed, ${failed} failed`;
  const facts = [seconds, counted, ok && note].filter(Boolean).join(', ');
  console.log(`${name.padEnd(8)} ${ok ? 'ok' : 'FAILED'} (${facts})`);
  if (!ok && output) console.log(`\n${output.trim()}\n`);
  return ok;
}

// The builders take about three cores and two gigabytes each; the journeys come last and have the machine to themselves.
const room = Math.max(1, Math.floor(Math.min(availableParallelism() / 2, totalmem() / 3e9)));
const waiting = wanted.filter((name) => name !== 'e2e');
const failures = [];
await Promise.all(
  Array.from({ length: room }, async () => {
    for (let name = waiting.shift(); name; name = waiting.shift()) if (!(await runStep(name))) failures.push(name);
  }),
);
if (wanted.includes('e2e')) {
  if (failures.includes('web')) console.log('e2e      not run, because the web step failed');
  else if (!(await runStep('e2e'))) failures.push('e2e');
}

if (failures.length > 0) console.log(`Failed: ${failures.join(', ')}`);
const skipped = total.skipped > 0 ? `, ${total.skipped} skipped` : '';
console.log(`${total.passed} passed, ${total.failed} failed${skipped}`);
process.exitCode = failures.length > 0 ? 1 : 0;
