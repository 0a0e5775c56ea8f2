/*
 * Registers passkeys and checks them before a bank is linked, using the WebAuthn library. Both
 * procedures go in two steps: an options call stores a challenge in the person's step-up state,
 * and the call that follows has to answer it. Registering also needs a confirmed code, which sets
 * mayEnroll. Success in either one opens the time window in which a link token can be had.
 */
import {
  type AuthenticationResponseJSON,
  generateAuthenticationOptions,
  generateRegistrationOptions,
  type RegistrationResponseJSON,
  verifyAuthenticationResponse,
  verifyRegistrationResponse,
} from '@simplewebauthn/server';
import type { FastifyInstance, FastifyRequest } from 'fastify';
import { signedIn } from '../../account/signedIn';
import type { RouteContext } from '../../account/state';
import { isSameMachine } from '../../http/cors';
import { readFields, text } from '../../http/fields';
import { forbidden, invalid } from '../../http/refusal';
import { originOf } from '../../http/sampleAnswer';
import { allowLink, stepUpOf } from './stepUp';

const PATH = '/api/v1/personal/bank/passkey';

type WithCredential<Credential> = { Body: { credential: Credential } };

/** A page of this machine, or an Android app: the phone itself has checked that against the host's assetlinks.json. */
function allowedOrigin(request: FastifyRequest, clientData: string): string {
  // The client data is base64url-encoded JSON. Broken data throws here, within the callback given
  // to checked, and so ends as a refused credential instead of a server error.
  const origin = String(JSON.parse(Buffer.from(clientData, 'base64url').toString()).origin);
  // An origin that fits neither case isn't refused here: originOf(request) becomes the expected
  // value, and the library compares the two.
  return origin.startsWith('android:apk-key-hash:') || isSameMachine(origin, request.host) ? origin : originOf(request);
}

/** The library throws for most of what can be wrong with a credential. */
async function checked<Outcome extends { verified: boolean }>(verify: () => Promise<Outcome | undefined>) {
  // A rejection and an outcome that isn't verified are treated alike, so the caller gets the same
  // answer without the reason.
  const outcome = await verify().catch(() => undefined);
  if (!outcome?.verified) throw invalid({ credential: ['The passkey could not be verified.'] });
  // The cast records what the line above has established, so that callers can read the
  // registration or authentication info without checking again.
  return outcome as Outcome & { verified: true };
}

export function passkeyRoutes(app: FastifyInstance, { state }: RouteContext) {
  const stepUpFor = (request: FastifyRequest) => stepUpOf(state, signedIn(state, request));

  function enrolling(request: FastifyRequest) {
    const stepUp = stepUpFor(request);
    // Both registration routes pass through here, so the permission is checked when the options
    // are asked for and again when the credential arrives.
    if (!stepUp.mayEnroll) throw forbidden('Confirm a code first.');
    return stepUp;
  }

  /** A challenge is answered once. */
  function expectations(request: FastifyRequest, clientData: string) {
    const stepUp = stepUpFor(request);
    const { challenge } = stepUp;
    // Cleared before the verification runs, so a failed attempt uses it up too and new options are
    // needed. The function below compares with the copy taken above; if that is null, no given
    // string matches.
    stepUp.challenge = null;
    return {
      expectedChallenge: (given: string) => given === challenge,
      expectedOrigin: allowedOrigin(request, clientData),
      expectedRPID: request.hostname,
    };
  }

  app.post(`${PATH}/register-options`, async (request) => {
    const stepUp = enrolling(request);
    const { id, email, name } = signedIn(state, request);
    // A passkey is bound to its rpID, so this must be the same host name as in the options and
    // checks below. userID is passed as bytes and depends on the person's id, so it stays the same
    // for all of their passkeys.
    const options = await generateRegistrationOptions({
      rpName: 'Tarvelo',
      rpID: request.hostname,
      userID: new TextEncoder().encode(`person-${id}`),
      userName: email,
      userDisplayName: name,
      authenticatorSelection: { residentKey: 'required', userVerification: 'required' },
    });
    // There is one challenge per person, shared with signing by passkey: whichever options were
    // asked for last are the ones that can be answered.
    stepUp.challenge = options.challenge;
    return { options };
  });

  app.post<WithCredential<RegistrationResponseJSON>>(`${PATH}/register`, async (request, reply) => {
    const stepUp = enrolling(request);
    readFields(request.body, { name: text() });
    const response = request.body.credential;
    // expectations is called inside the callback so that its errors reach checked as well.
    const { registrationInfo } = await checked(async () =>
      verifyRegistrationResponse({ response, ...expectations(request, response.response.clientDataJSON) }),
    );
    stepUp.passkeys.push(registrationInfo.credential);
    // One confirmed code is good for one passkey. Registering counts as proof in itself, so the
    // link can follow without another check.
    stepUp.mayEnroll = false;
    allowLink(stepUp);
    return reply.code(204).send();
  });

  app.post(`${PATH}/options`, async (request) => {
    const stepUp = stepUpFor(request);
    // Offers just the passkeys this person has registered.
    const options = await generateAuthenticationOptions({
      rpID: request.hostname,
      allowCredentials: stepUp.passkeys.map(({ id }) => ({ id })),
      userVerification: 'required',
    });
    stepUp.challenge = options.challenge;
    return { options };
  });

  app.post<WithCredential<AuthenticationResponseJSON>>(`${PATH}/verify`, async (request, reply) => {
    const stepUp = stepUpFor(request);
    const response = request.body?.credential;
    // Without a body or credential, response is undefined, nothing is found and the request is
    // refused before response is read any further. The challenge is still unused at this point.
    const credential = stepUp.passkeys.find(({ id }) => id === response?.id);
    if (!credential) throw invalid({ credential: ['This passkey is not registered.'] });
    const { authenticationInfo } = await checked(async () =>
      verifyAuthenticationResponse({
        response,
        credential,
        ...expectations(request, response.response.clientDataJSON),
      }),
    );
    // The library compares the next sign-in with this counter and rejects one that hasn't moved
    // on, unless both are 0. The stored value must therefore be kept up to date.
    credential.counter = authenticationInfo.newCounter;
    allowLink(stepUp);
    return reply.code(204).send();
  });
}
