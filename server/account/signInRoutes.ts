/*
 * Answers the requests that start and end a session: login, sign-up, a forgotten password and
 * logout. Each handler that takes a body reads its fields first and then checks them against the
 * shared `state`. Refusals are thrown, so nothing below a failed check runs. Login and sign-up
 * both end in `startSession`, whose token the client sends back with later requests.
 */
import type { FastifyInstance } from 'fastify';
import { creditInvite } from '../careers/network/network';
import { email, optional, readFields, text } from '../http/fields';
import { forgetAttempts, limit } from '../http/limit';
import { invalid, unauthenticated } from '../http/refusal';
import { EMAIL_CODE, newPerson } from './people';
import { checkSecondFactor } from './secondFactor';
import { endSession, signedIn } from './signedIn';
import { addPerson, findByEmail, type RouteContext, startSession } from './state';

/** Sign-in by password, sign-up, and what is done with a forgotten password. */
export function signInRoutes(app: FastifyInstance, { state, print }: RouteContext) {
  app.post('/api/v1/auth/login', async ({ body }) => {
    const given = readFields<{ email: string; password: string; device_name: string; code: string | undefined }>(body, {
      email,
      password: text(),
      device_name: text(),
      code: optional(text()),
    });
    const attempt = `login ${given.email}`;
    // Runs before the lookup, so an unknown address passes through the same limit as a known one.
    limit(state, attempt, 10);
    const person = findByEmail(state, given.email);
    if (!person || person.password !== given.password) throw unauthenticated('These credentials do not match.');
    checkSecondFactor(person, given.code);
    // Reached only when the password and the second factor have both passed. A wrong code throws
    // above and leaves the earlier attempts standing.
    forgetAttempts(state, attempt);
    return { token: startSession(state, person) };
  });

  app.post('/api/v1/auth/register', async ({ body }, reply) => {
    const given = readFields(body, {
      name: text(),
      email,
      password: text({ min: 8 }),
      password_confirmation: text(),
      invite_code: optional(text()),
      device_name: text(),
    });
    if (given.password !== given.password_confirmation) throw invalid({ password: ['The passwords do not match.'] });
    if (findByEmail(state, given.email)) throw invalid({ email: ['The email has already been taken.'] });
    const { name, password } = given;
    // `addPerson` picks the id, so the person is built in a callback that receives it. The address
    // starts out unverified, yet the answer below already carries a session.
    const person = addPerson(state, (id) =>
      newPerson(id, { name, email: given.email, password, emailVerified: false }),
    );
    creditInvite(state, person, given.invite_code);
    print(`E-mail to ${person.email}: your verification code is ${EMAIL_CODE}`);
    return reply.code(201).send({ token: startSession(state, person) });
  });

  app.post('/api/v1/auth/forgot-password', async ({ body }) => {
    const given = readFields(body, { email });
    limit(state, `forgot ${given.email}`, 5);
    // The answer is the same for an unknown address, so that nobody learns who has an account.
    if (findByEmail(state, given.email)) print(`E-mail to ${given.email}: a link for setting a new password`);
    return { message: 'If the address has an account, a link is on its way.', expires_in_minutes: 60 };
  });

  app.post('/api/v1/auth/logout', async (request, reply) => {
    // Throws without a valid session, so a second logout with the same token is refused instead of
    // getting another 204.
    signedIn(state, request);
    endSession(state, request);
    return reply.code(204).send();
  });
}
