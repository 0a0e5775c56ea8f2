const credential = { id: 'passkey', rawId: 'passkey', type: 'public-key', clientExtensionResults: {} };

/** A phone with passkeys whose user confirms every prompt. A closed prompt rejects with "UserCancelled". */
export const isSupported = jest.fn(() => true);

export const create = jest.fn(async () => ({
  ...credential,
  response: { clientDataJSON: 'client', attestationObject: 'attestation', publicKey: 'key', getPublicKey: () => 'key' },
}));

export const get = jest.fn(async () => ({
  ...credential,
  response: { clientDataJSON: 'client', authenticatorData: 'authenticator', signature: 'signature', userHandle: null },
}));
