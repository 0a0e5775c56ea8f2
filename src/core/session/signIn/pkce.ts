import { randomUuid, sha256Base64Url } from '@/platform/security/random';

/** 32 hexadecimal characters for each count, from the phone's secure generator. */
export function randomHex(count = 1): string {
  try {
    return Array.from({ length: count }, () => randomUuid().replaceAll('-', '')).join('');
  } catch {
    throw new Error('Secure random source is unavailable.');
  }
}

/** The secret that only the phone which started a sign-in can show when it ends (RFC 7636). */
export const createCodeVerifier = (): string => randomHex(3);

export const codeChallenge = (verifier: string): Promise<string> => sha256Base64Url(verifier);
