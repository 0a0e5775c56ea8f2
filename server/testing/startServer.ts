/*
 * Builds the back end together with its test control and gives tests the means to call it. `call`
 * injects a request straight into the server, and `signIn` uses it to fetch the token that later
 * calls pass along. Only `listen` opens a port, and the caller has to close the server.
 */
import type { AddressInfo } from 'node:net';
import type { InjectOptions } from 'fastify';
import { SAMPLE_PASSWORD } from '../account/people';
import { createServer } from '../app';
import { TestControl } from './control';

type Options = { token?: string | undefined; headers?: Record<string, string>; json?: unknown; form?: FormData };

/** The sample back end under test, called without a network; `listen` opens a real one for what needs it. */
export function startServer(webRoot?: string) {
  const control = new TestControl();
  const mail: string[] = [];
  const server = createServer({ control, webRoot, print: (line) => mail.push(line) });

  async function call(request: string, { token, headers, json, form }: Options = {}) {
    const [method, url] = request.split(' ') as [NonNullable<InjectOptions['method']>, string];
    // The caller's headers come last, so they can replace the authorization made from the token.
    const answer = await server.inject({
      method,
      url,
      headers: { ...(token && { authorization: `Bearer ${token}` }), ...headers },
      ...(json !== undefined && { payload: json as object }),
      ...(form && { payload: form }),
    });
    // An empty answer, such as a 204, is not parsed; what is not JSON stays text. `bytes` has the
    // raw payload either way.
    const isJson = answer.headers['content-type']?.toString().startsWith('application/json');
    return {
      status: answer.statusCode,
      headers: answer.headers,
      body: isJson && answer.body ? answer.json() : answer.body,
      bytes: answer.rawPayload,
    };
  }

  async function signIn(name: string, more: object = {}): Promise<string> {
    // `more` is spread last, so it can replace any of the login fields.
    const json = { email: `${name}@tarvelo.example`, password: SAMPLE_PASSWORD, device_name: 'Test phone', ...more };
    return (await call('POST /api/v1/auth/login', { json })).body.token;
  }

  async function listen(): Promise<string> {
    // Port 0 lets the system pick a free one, which is known only once `listen` has resolved.
    await server.listen({ port: 0, host: '127.0.0.1' });
    return `http://127.0.0.1:${(server.server.address() as AddressInfo).port}`;
  }

  return { server, control, mail, call, signIn, listen };
}

/** A form with texts and files in the order given. */
export function formOf(fields: Record<string, string | File>): FormData {
  const form = new FormData();
  for (const [name, value] of Object.entries(fields)) form.append(name, value);
  return form;
}
