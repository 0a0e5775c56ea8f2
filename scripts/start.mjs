import './lib/node-version.mjs';
import { installPackages } from './lib/packages.mjs';
import { freePort } from './lib/port.mjs';
import { stop } from './lib/stop.mjs';
import { buildWeb, WEB_ROOT } from './lib/web-build.mjs';

const port = await freePort('127.0.0.1', 'npm start');
await installPackages();
const { ok, output } = await buildWeb({
  onBuild: () => console.log('Building the app for the browser. The first time this takes a minute or two.'),
});
if (!ok) stop(output);

// The back end runs on installed packages, so it is imported only now.
const { printAccounts, startBackEnd } = await import('./lib/back-end.mjs');
const address = await startBackEnd({ PORT: port, HOST: '127.0.0.1', WEB_ROOT });
// By name: a browser makes no passkeys for an IP address.
console.log(`\nTarvelo runs at ${address.replace('127.0.0.1', 'localhost')}`);
await printAccounts();
console.log('Press Ctrl+C to stop.');
