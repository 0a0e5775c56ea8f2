import type { WebAuthnCredential } from '@simplewebauthn/server';
import type { Person } from '../../account/people';
import { keptForEach } from '../../http/kept';

const VALID_MS = 10 * 60_000;

/** Where somebody stands in proving who they are. */
type StepUp = {
  /** What the code that was last asked for leads to. */
  code: 'link' | 'passkey' | null;
  mayEnroll: boolean;
  challenge: string | null;
  passkeys: WebAuthnCredential[];
  verifiedUntil: number;
  linkToken: string | null;
};

export const stepUpOf = keptForEach(
  (_: Person): StepUp => ({
    code: null,
    mayEnroll: false,
    challenge: null,
    passkeys: [],
    verifiedUntil: 0,
    linkToken: null,
  }),
);

/** Allows one link, within the next minutes. */
export function allowLink(stepUp: StepUp) {
  stepUp.verifiedUntil = Date.now() + VALID_MS;
}
