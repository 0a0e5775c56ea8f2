/*
 * Registers three routes that act on the signed-in person's account in the shared state: one
 * accepts the e-mail code, one prints that code again, and one removes the person. Each route
 * resolves the person through signedIn before anything else happens, and the two code routes also
 * count requests under a key that holds the person's id.
 */
import type { FastifyInstance } from 'fastify';
import { readFields, text } from '../http/fields';
import { limit } from '../http/limit';
import { invalid } from '../http/refusal';
import { EMAIL_CODE } from './people';
import { signedIn } from './signedIn';
import { type RouteContext, removePerson } from './state';

/** The account itself: its e-mail address proved, or the whole of it deleted. */
export function accountRoutes(app: FastifyInstance, { state, print }: RouteContext) {
  app.post('/api/v1/auth/verify-email', async (request, reply) => {
    const person = signedIn(state, request);
    const { code } = readFields(request.body, { code: text() });
    // Counted before the code is compared, so a right code uses up an attempt just as a wrong one
    // does.
    limit(state, `verify ${person.id}`, 10);
    if (code !== EMAIL_CODE) throw invalid({ code: ['The code is incorrect or expired.'] });
    person.emailVerified = true;
    return reply.code(204).send();
  });

  app.post('/api/v1/auth/resend-code', async (request) => {
    const person = signedIn(state, request);
    limit(state, `resend ${person.id}`, 5);
    print(`E-mail to ${person.email}: your verification code is ${EMAIL_CODE}`);
    return { message: 'A new code is on its way.' };
  });

  app.delete('/api/v1/account', async (request, reply) => {
    removePerson(state, signedIn(state, request));
    return reply.code(204).send();
  });
}
