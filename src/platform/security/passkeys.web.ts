import type { CreatedPasskey, PasskeyCreationOptions, PasskeyProof, PasskeyRequestOptions } from './passkeyTypes';

/** A passkey belongs to a host's name: "localhost" can have one, "127.0.0.1" can't. */
const IP_ADDRESS = /^[\d.]+$|^\[/;

export async function passkeysSupported(): Promise<boolean> {
  const readsJson = typeof window.PublicKeyCredential?.parseCreationOptionsFromJSON === 'function';
  return readsJson && !IP_ADDRESS.test(window.location.hostname);
}

export async function createPasskey(options: PasskeyCreationOptions): Promise<CreatedPasskey | null> {
  const publicKey = PublicKeyCredential.parseCreationOptionsFromJSON(options as PublicKeyCredentialCreationOptionsJSON);
  return answerOf<CreatedPasskey>(navigator.credentials.create({ publicKey }));
}

export async function getPasskey(options: PasskeyRequestOptions): Promise<PasskeyProof | null> {
  const publicKey = PublicKeyCredential.parseRequestOptionsFromJSON(options as PublicKeyCredentialRequestOptionsJSON);
  return answerOf<PasskeyProof>(navigator.credentials.get({ publicKey }));
}

async function answerOf<Answer>(prompt: Promise<Credential | null>): Promise<Answer | null> {
  try {
    const credential = await prompt;
    return credential instanceof PublicKeyCredential ? (credential.toJSON() as Answer) : null;
  } catch (error) {
    // A browser doesn't tell a closed prompt from a missing passkey.
    if (error instanceof DOMException && error.name === 'NotAllowedError') return null;
    throw error;
  }
}
