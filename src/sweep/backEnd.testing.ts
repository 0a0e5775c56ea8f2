import type { InjectOptions } from 'fastify';
import { resetDemoState } from '@/demo/state';
import { startServer } from '../../server/testing/startServer';

/** A fresh sample back end in place of the global fetch, until `stop`. */
export async function connectBackEnd() {
  resetDemoState();
  const { server, signIn } = startServer();
  await server.ready();
  const realFetch = globalThis.fetch;
  const traffic = { open: 0, answered: 0, failures: [] as string[] };

  globalThis.fetch = async (address, { method = 'GET', headers, body } = {}) => {
    const { host, pathname, search } = new URL(String(address));
    traffic.open += 1;
    const answer = await server
      .inject({
        method: method as NonNullable<InjectOptions['method']>,
        url: pathname + search,
        headers: { ...Object.fromEntries(new Headers(headers)), host },
        ...(typeof body === 'string' && { payload: body }),
      })
      .finally(() => {
        traffic.open -= 1;
        traffic.answered += 1;
      });
    const status = answer.statusCode;
    if (status >= 500) traffic.failures.push(`${method} ${pathname} was answered with ${status}`);
    return new Response(answer.rawPayload.length > 0 ? new Uint8Array(answer.rawPayload) : null, {
      status,
      headers: Object.entries(answer.headers).map(([name, value]): [string, string] => [name, String(value)]),
    });
  };

  async function stop() {
    globalThis.fetch = realFetch;
    await server.close();
  }

  return { traffic, signIn, stop };
}

export type BackEnd = Awaited<ReturnType<typeof connectBackEnd>>;
