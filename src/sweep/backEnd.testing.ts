import { convertFormDataAsync } from 'expo/src/winter/fetch/convertFormData';
import type { InjectOptions } from 'fastify';
import { resetDemoState } from '@/demo/state';
import { startServer } from '../../server/testing/startServer';

/** The bytes that the phone makes of a form. */
async function bytesOf(form: FormData) {
  const { body } = await convertFormDataAsync(form, 'EDGE');
  return { payload: Buffer.from(body), type: { 'content-type': 'multipart/form-data; boundary=EDGE' } };
}

/** A fresh sample back end in place of the global fetch, until `stop`. */
export async function connectBackEnd() {
  resetDemoState();
  const { server, signIn, call } = startServer();
  await server.ready();
  const realFetch = globalThis.fetch;
  const traffic = { open: 0, answered: 0, failures: [] as string[] };
  let lost: string | null = null;

  globalThis.fetch = async (address, { method = 'GET', headers, body } = {}) => {
    const { host, pathname, search } = new URL(String(address));
    traffic.open += 1;
    const form = body instanceof FormData ? await bytesOf(body) : null;
    const answer = await server
      .inject({
        method: method as NonNullable<InjectOptions['method']>,
        url: pathname + search,
        headers: { ...Object.fromEntries(new Headers(headers)), ...form?.type, host },
        ...(form && { payload: form.payload }),
        ...(typeof body === 'string' && { payload: body }),
      })
      .finally(() => {
        traffic.open -= 1;
        traffic.answered += 1;
      });
    if (lost !== null && method === 'POST' && pathname.startsWith(lost)) {
      lost = null;
      throw new TypeError('Network request failed');
    }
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

  /** The server makes the next record under this path, and the app doesn't hear of it. */
  const loseNextAnswer = (path: string) => {
    lost = path;
  };

  /** The next write doesn't reach the server. It waits until the returned function refuses it with these words. */
  function holdNextWrite() {
    const passOn = globalThis.fetch;
    let refuse = (_: string) => {};
    const refusal = new Promise<Response>((resolve) => {
      refuse = (message) => resolve(new Response(JSON.stringify({ message }), { status: 422 }));
    });
    globalThis.fetch = (address, options) => {
      if ((options?.method ?? 'GET') === 'GET') return passOn(address, options);
      globalThis.fetch = passOn;
      return refusal;
    };
    return refuse;
  }

  return { traffic, signIn, call, loseNextAnswer, holdNextWrite, stop };
}

export type BackEnd = Awaited<ReturnType<typeof connectBackEnd>>;
