/*
 * Decides how a person confirms a bank link and checks the codes. Asking for a code stores its
 * purpose in the step-up state; confirming it either opens the time window for a link or permits
 * registering a passkey. The code comes by e-mail or from an authenticator app.
 */
import type { FastifyInstance } from 'fastify';
import { EMAIL_CODE, type Person } from '../../account/people';
import { checkSecondFactor } from '../../account/secondFactor';
import { signedIn } from '../../account/signedIn';
import type { RouteContext } from '../../account/state';
import { readFields, text } from '../../http/fields';
import { forgetAttempts, limit } from '../../http/limit';
import { invalid } from '../../http/refusal';
import { bankingOf } from './banking';
import { allowLink, stepUpOf } from './stepUp';

const PATH = '/api/v1/personal/bank/verification';

/** A code is enough for the first link; every later one takes a passkey. */
export function verificationRoutes(app: FastifyInstance, { state, print }: RouteContext) {
  function askForCode(person: Person, purpose: 'link' | 'passkey') {
    // Who has recovery codes has an authenticator app, and takes the code from there.
    if (!person.recoveryCodes) {
      // Throws before the purpose is stored, so an earlier request for a code remains as it was.
      limit(state, `bank mail ${person.id}`, 10);
      print(`E-mail to ${person.email}: your code for linking a bank is ${EMAIL_CODE}`);
    }
    // A later request replaces the purpose of an earlier one.
    stepUpOf(state, person).code = purpose;
    if (person.recoveryCodes) return { method: 'totp' };
    // Keeps the first character and the domain: "maria@" becomes "m•••@".
    return { method: 'email', email_hint: person.email.replace(/(?<=.)[^@]*@/, '•••@') };
  }

  app.post(PATH, async (request) => {
    const person = signedIn(state, request);
    const has_passkey = stepUpOf(state, person).passkeys.length > 0;
    // Looks at links, not at the accounts, so removing all accounts doesn't bring back the easier
    // way.
    const wantsPasskey = has_passkey || bankingOf(state, person).links > 0;
    // With a passkey wanted, no code is asked for. If has_passkey is false, one must be registered
    // first, which starts at /code.
    return { ...(wantsPasskey ? { method: 'passkey' } : askForCode(person, 'link')), has_passkey };
  });

  app.post(`${PATH}/code`, async (request) => askForCode(signedIn(state, request), 'passkey'));

  app.post(`${PATH}/confirm`, async (request) => {
    const person = signedIn(state, request);
    const stepUp = stepUpOf(state, person);
    const { code } = readFields(request.body, { code: text({ max: 32 }) });
    // Counted before the code is compared, so wrong codes use up attempts; a right one clears the
    // count below.
    limit(state, `bank code ${person.id}`, 5);
    // Refuses when no code was asked for. With recovery codes the comparison is skipped, and
    // checkSecondFactor judges the code.
    if (!stepUp.code || (!person.recoveryCodes && code !== EMAIL_CODE)) {
      throw invalid({ code: ['The code is invalid or expired.'] });
    }
    checkSecondFactor(person, code);
    forgetAttempts(state, `bank code ${person.id}`);
    // Must be read before code is cleared. For a passkey the link stays closed until the
    // registration succeeds.
    stepUp.mayEnroll = stepUp.code === 'passkey';
    stepUp.code = null;
    if (!stepUp.mayEnroll) allowLink(stepUp);
    return { enroll: stepUp.mayEnroll };
  });
}
