/*
 * Confirms the user with an existing passkey or registers a new one. Both ways check for support,
 * fetch options from the server, open the phone's prompt and send back a trimmed answer. An
 * unsupported phone or a prompt without a credential ends in PasskeyCancelledError, and other
 * failures pass through to the caller.
 */
import { whileSignedIn } from '@/core/api/signIn';
import { createPasskey, getPasskey, passkeysSupported } from '@/platform/security/passkeys';
import { fetchPasskeyOptions, fetchPasskeyRegisterOptions, registerPasskey, verifyPasskey } from '../api';

export class PasskeyCancelledError extends Error {
  override readonly name = 'PasskeyCancelledError';

  /**
   * The kind becomes the error's message, which is the only place where a caller can tell the two
   * cases apart.
   */
  constructor(kind: 'unsupported' | 'cancelled') {
    super(kind);
  }
}

export const passkeysAvailable = (): Promise<boolean> => passkeysSupported();

type Credential = { id: string; rawId: string; type: string; response: Record<string, unknown> };

/** The server gets the named members only, and none that the phone didn't give. */
function trimmed(credential: Credential | null, members: string[]): Credential {
  // Throwing here keeps a missing credential from being sent to the server.
  if (!credential) throw new PasskeyCancelledError('cancelled');
  const { id, rawId, type, response } = credential;
  // Drops only undefined, so a null is still sent. Without a userHandle in the response, the other
  // three members of a confirmation go out.
  const given = members.filter((member) => response[member] !== undefined);
  return { id, rawId, type, response: Object.fromEntries(given.map((member) => [member, response[member]])) };
}

async function requirePasskeys(): Promise<void> {
  if (!(await passkeysAvailable())) throw new PasskeyCancelledError('unsupported');
}

/** Proves that this phone holds a registered passkey. Once `signal` is aborted, no prompt opens. */
export async function confirmWithPasskey(signal?: AbortSignal): Promise<void> {
  await requirePasskeys();
  // Fetched for each attempt, since passkey options carry a challenge that the proof has to
  // answer.
  const { options } = await fetchPasskeyOptions(signal);
  const proof = await whileSignedIn(getPasskey(options));
  await verifyPasskey(trimmed(proof, ['clientDataJSON', 'authenticatorData', 'signature', 'userHandle']));
}

/** Registers a new passkey for this phone. */
export async function addPasskey(signal?: AbortSignal): Promise<void> {
  await requirePasskeys();
  const { options } = await fetchPasskeyRegisterOptions(signal);
  const created = await whileSignedIn(createPasskey(options));
  // A new passkey answers with an attestation instead of a signature, hence the different members.
  await registerPasskey('Android phone', trimmed(created, ['clientDataJSON', 'attestationObject']));
}
