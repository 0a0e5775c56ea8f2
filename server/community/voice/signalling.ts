/*
 * Types by hand the few parts of `ws` that are used here, and makes a server that opens no port:
 * it gets its sockets through `handleUpgrade`, which passes each opened one to `done`.
 */
import type { IncomingMessage } from 'node:http';
import type { Duplex } from 'node:stream';

export type WebSocket = {
  send(bytes: Uint8Array): void;
  terminate(): void;
  on(event: 'message', listener: (bytes: Uint8Array) => void): void;
  on(event: 'close' | 'error', listener: () => void): void;
};

type Server = {
  handleUpgrade(request: IncomingMessage, socket: Duplex, head: Buffer, done: (socket: WebSocket) => void): void;
};

/** The package comes without types. */
const ws: { WebSocketServer: new (options: { noServer: true }) => Server } = require('ws');

export const createSignalling = (): Server => new ws.WebSocketServer({ noServer: true });
