/*
 * Starts the sample back end from environment variables. The settings are checked before the
 * server is created, and a bad one ends the process with a message and exit code 1.
 */
import { existsSync } from 'node:fs';
import { resolve } from 'node:path';
import { createServer } from './app';
import { TestControl } from './testing/control';

/**
 * The return type never lets the code after a call rely on the check that led to it.
 */
function stop(text: string): never {
  process.stderr.write(`${text}\n`);
  process.exit(1);
}

const { PORT = '4710', HOST = '127.0.0.1', WEB_ROOT, TARVELO_TEST } = process.env;
const port = Number(PORT);
// The pattern is needed because Number alone would take an empty text as 0 and "1e3" as 1000.
if (!/^\d+$/.test(PORT) || port > 65535) stop(`PORT is "${PORT}": set it to a number from 0 to 65535.`);
const webRoot = WEB_ROOT ? resolve(WEB_ROOT) : undefined;
if (webRoot && !existsSync(`${webRoot}/index.html`)) {
  stop(`WEB_ROOT is "${WEB_ROOT}", but there is no index.html in it: build the web version first.`);
}

const server = createServer({
  webRoot,
  control: TARVELO_TEST === '1' ? new TestControl() : undefined,
  print: (line) => console.log(line),
});

server.listen({ port, host: HOST }).then(
  (address) => console.log(`The sample back end listens on ${address}`),
  (error: NodeJS.ErrnoException) => {
    if (error.code === 'EADDRINUSE') {
      stop(`Port ${port} is in use: stop the program that uses it, or set PORT to another number.`);
    }
    stop(`The server can't listen on ${HOST}, port ${port}: ${error.message}`);
  },
);
// Each handler runs once, so repeating the same signal ends the process at once if closing hangs.
for (const signal of ['SIGINT', 'SIGTERM'] as const) process.once(signal, () => void server.close());
