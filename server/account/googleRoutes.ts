import { createHash, randomUUID } from 'node:crypto';
import type { FastifyInstance } from 'fastify';
import { isSameMachine } from '../http/cors';
import { email, oneOf, optional, readFields, text } from '../http/fields';
import { kept } from '../http/kept';
import { invalid, Refusal, refused } from '../http/refusal';
import { chooserPage, returnPage } from './googlePage';
import { newPerson, type Person } from './people';
import { checkSecondFactor } from './secondFactor';
import { addPerson, findByEmail, findPerson, type RouteContext, type State, startSession } from './state';

const APP_RETURN = 'tarvelo://auth/google';
const CODE_LIFETIME = 5 * 60_000;

/** A sign-in that a browser began and the app has yet to finish with its proof. */
type PendingExchange = { personId: number; challenge: string; expiresAt: number };

const exchangesOf = kept(() => new Map<string, PendingExchange>());

const readStart = (query: unknown) =>
  readFields(query, {
    state: text(),
    code_challenge: text({ pattern: /^[\w-]{43}$/ }),
    code_challenge_method: oneOf('S256'),
    intent: oneOf('signin', 'signup'),
    locale: (value) => optional(oneOf('en', 'es', 'uk', 'ru'))(value) ?? 'en',
  });

type Choice = { email: string; intent: 'signin' | 'signup'; locale: string };

function findOrSignUp(state: State, { email: address, intent, locale }: Choice): Person | undefined {
  const known = findByEmail(state, address);
  if (known || intent === 'signin') return known;
  const name = address.split('@')[0] ?? address;
  return addPerson(state, (id) => newPerson(id, { name, email: address, locale }));
}

const secondFactor = { two_factor_code: optional(text()), recovery_code: optional(text()), device_name: text() };

/** Sign-in through Google, with a sample page in Google's place, and its sibling for Apple. */
export function googleRoutes(app: FastifyInstance, { state }: RouteContext) {
  app.get('/auth/google/mobile', async (request, reply) => {
    const { referer = '' } = request.headers;
    // The app in a browser opens the chooser from its page, which gets the answer. On a phone a link brings it back.
    const opener = isSameMachine(referer, request.host) && { opener: new URL(referer).origin };
    return reply.type('text/html').send(chooserPage({ ...readStart(request.query), ...opener }, state.people));
  });

  app.get('/auth/google/choose', async (request, reply) => {
    const start = readStart(request.query);
    const { opener, ...chosen } = readFields(request.query, { email, opener: optional(text()) });
    if (opener && !isSameMachine(opener, request.host)) throw invalid({ opener: ['The opener is not allowed.'] });
    const person = findOrSignUp(state, { ...start, ...chosen });
    const back = new URLSearchParams({ state: start.state });
    if (person) {
      const code = randomUUID();
      const expiresAt = Date.now() + CODE_LIFETIME;
      exchangesOf(state).set(code, { personId: person.id, challenge: start.code_challenge, expiresAt });
      back.set('code', code);
    } else back.set('error', 'no_account');
    const link = `${APP_RETURN}?${back}`;
    return opener ? reply.type('text/html').send(returnPage(link, opener)) : reply.redirect(link);
  });

  app.post('/api/v1/auth/google/exchange', async ({ body }) => {
    const given = readFields(body, { code: text(), code_verifier: text(), ...secondFactor });
    const exchanges = exchangesOf(state);
    const pending = exchanges.get(given.code);
    const proof = createHash('sha256').update(given.code_verifier).digest('base64url');
    const person = pending && findPerson(state, pending.personId);
    // A code is good for one sign-in; only a missing or wrong second factor leaves it for another try.
    exchanges.delete(given.code);
    if (!person || pending.expiresAt < Date.now() || pending.challenge !== proof) {
      throw refused('google_code_invalid', 'This Google sign-in has expired.');
    }
    try {
      checkSecondFactor(person, given.two_factor_code ?? given.recovery_code);
    } catch (error) {
      if (error instanceof Refusal) exchanges.set(given.code, pending);
      throw error;
    }
    return { token: startSession(state, person) };
  });

  // No sample page stands in for Apple, whose sign-in the app offers on no platform yet: no token can be genuine.
  app.post('/api/v1/auth/apple', async ({ body }) => {
    readFields(body, secondFactor);
    throw refused('apple_token_invalid', 'This Apple sign-in is not valid.');
  });
}
