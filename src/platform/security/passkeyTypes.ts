import type { create, get } from 'react-native-passkeys';

/** The server's WebAuthn options as JSON. Android needs the relying party's id in them; a browser does without. */
export type PasskeyCreationOptions = Parameters<typeof create>[0];
export type PasskeyRequestOptions = Parameters<typeof get>[0];

/** Binary values are base64url. The phone and the browser each add members of their own. */
type Credential<Response> = { id: string; rawId: string; type: string; response: Response };

export type CreatedPasskey = Credential<{ clientDataJSON: string; attestationObject: string }>;

export type PasskeyProof = Credential<{
  clientDataJSON: string;
  authenticatorData: string;
  signature: string;
  userHandle?: string | null;
}>;
