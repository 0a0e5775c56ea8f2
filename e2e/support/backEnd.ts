import { resolve } from 'node:path';
import { resetDemoState } from '@/demo/state';
import { SAMPLE_PASSWORD, samplePeople } from '../../server/account/people';
import { createServer } from '../../server/app';
import { TestControl } from '../../server/testing/control';

/**
 * The sample back end with the web build, on a free port and inside the test's own process: `control` tells what came
 * in (`find`) and makes requests fail (`addFault`).
 */
export async function startBackEnd() {
  resetDemoState();
  const control = new TestControl();
  const server = createServer({ webRoot: resolve('dist/journeys'), control });
  // By name: a browser makes no passkeys for an IP address.
  const address = (await server.listen({ port: 0, host: '127.0.0.1' })).replace('127.0.0.1', 'localhost');
  return { address, control, stop: () => server.close() };
}

/** A dead server. The browser itself repeats a request whose connection was cut, so one cut would pass unseen. */
export const NO_SERVER = { path: '/api/*', drop: true, times: Number.POSITIVE_INFINITY };

export type BackEnd = Awaited<ReturnType<typeof startBackEnd>>;

/** What a browser has stored once somebody has signed in and seen the first-run onboarding. */
export async function storedSession(address: string, email: string, { onboardingSeen = true } = {}) {
  const answer = await fetch(`${address}/api/v1/auth/login`, {
    method: 'POST',
    headers: { 'Content-Type': 'application/json' },
    body: JSON.stringify({ email, password: SAMPLE_PASSWORD, device_name: 'Test browser' }),
  });
  if (!answer.ok) throw new Error(`${email} could not sign in: ${answer.status} ${await answer.text()}`);
  const { token } = await answer.json();
  const company = samplePeople().find((person) => person.email === email)?.currentCompany;
  const localStorage = [
    { name: 'secret:tarvelo.auth_token', value: String(token) },
    ...(company ? [{ name: 'secret:tarvelo.active_company_id', value: company }] : []),
    ...(onboardingSeen ? [{ name: 'tarvelo.onboarding_seen', value: '1' }] : []),
  ];
  return { cookies: [], origins: [{ origin: address, localStorage }] };
}
