import { createServer } from 'node:net';
import { stop } from './stop.mjs';

/** The port from the setting PORT. Asked before anything is installed or built, so that a clash shows at once. */
export async function freePort(host, command) {
  const port = process.env.PORT || '4710';
  if (!/^\d+$/.test(port) || Number(port) > 65535) stop(`PORT is "${port}": set it to a number from 0 to 65535.`);
  const server = createServer();
  await new Promise((resolve) => {
    server.once('error', ({ code, message }) => {
      const hint = `stop the program that uses it, or choose another one, such as PORT=4711 ${command}.`;
      stop(code === 'EADDRINUSE' ? `Port ${port} is in use: ${hint}` : `Port ${port} can't be used: ${message}`);
    });
    server.listen(Number(port), host, () => server.close(resolve));
  });
  return port;
}
