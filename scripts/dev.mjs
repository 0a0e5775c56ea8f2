// The sample back end and the development server, for a browser and for phones on the same network.
import './lib/node-version.mjs';
import { networkInterfaces } from 'node:os';
import { installPackages } from './lib/packages.mjs';
import { freePort } from './lib/port.mjs';
import { tool } from './lib/run.mjs';

const ownAddress =
  Object.values(networkInterfaces())
    .flat()
    .find(({ family, internal }) => family === 'IPv4' && !internal)?.address ?? '127.0.0.1';

const port = await freePort('0.0.0.0', 'npm run dev');
await installPackages();
const { printAccounts, startBackEnd } = await import('./lib/back-end.mjs');
await startBackEnd({ PORT: port, HOST: '0.0.0.0' }, { watch: true });
const api = `http://${ownAddress}:${port}`;
console.log(`\nThe sample back end runs at ${api}. In a browser, open the app at http://localhost:8081`);
await printAccounts();
const { ok } = await tool('expo', ['start', '--lan', '--dev-client', '--scheme', 'tarvelo', ...process.argv.slice(2)], {
  live: true,
  // The QR code is for `expo-dev-client`, which the app doesn't have.
  env: { EXPO_PUBLIC_API_URL: api, EXPO_NO_QR_CODE: '1' },
});
process.exit(ok ? 0 : 1);
