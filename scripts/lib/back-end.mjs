/*
 * Runs the sample server in a child process and shows which accounts it knows. What the child
 * prints comes through a pipe: the first line yields the address that the caller waits for, the
 * rest goes to the console. Both functions need tsx, so callers install the packages before they
 * import this.
 */
import { createInterface } from 'node:readline';
import { tsImport } from 'tsx/esm/api';
import { begin, ROOT } from './run.mjs';
import { settingsIn } from './web-build.mjs';

/**
 * Starts the sample back end, gives its address once it listens, and ends together with it. With `watch` it starts anew
 * when its code changes.
 */
export function startBackEnd(env, { watch = false } = {}) {
  const { EXPO_PUBLIC_API_URL: api = 'self' } = { ...settingsIn('.env.local'), ...process.env };
  if (api !== 'self') console.log(`The sample back end stands in for ${api}: EXPO_PUBLIC_API_URL is for an APK.`);
  const how = watch ? ['node_modules/.bin/tsx', 'watch', '--clear-screen=false'] : ['--import', 'tsx'];
  const child = begin(process.execPath, [...how, 'server/main.ts'], {
    cwd: ROOT,
    env: { ...process.env, ...env },
    stdio: ['ignore', 'pipe', 'inherit'],
  });
  // An explicit exit fires the 'exit' event, on which `begin` kills the child; the default end by
  // SIGINT would skip it.
  process.on('SIGINT', () => process.exit());
  child.on('exit', (code) => process.exit(code ?? 0));
  const lines = createInterface({ input: child.stdout });
  return new Promise((resolve) => {
    lines.once('line', (first) => {
      lines.on('line', (line) => console.log(line));
      resolve(first.match(/http:\S+/)?.[0]);
    });
  });
}

export async function printAccounts() {
  const { SAMPLE_ACCOUNTS } = await tsImport('../../server/account/people.ts', import.meta.url);
  const widest = Math.max(...SAMPLE_ACCOUNTS.map(({ email }) => email.length));
  console.log(`\nSample accounts, all with the password ${SAMPLE_ACCOUNTS[0].password}\n`);
  for (const { email, about } of SAMPLE_ACCOUNTS) console.log(`  ${email.padEnd(widest)}  ${about}`);
  console.log('');
}
