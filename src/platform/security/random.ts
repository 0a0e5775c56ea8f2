import { CryptoDigestAlgorithm, digest, getRandomValues, randomUUID } from 'expo-crypto';
import { bytesToBase64Url } from '../base64';

export const randomUuid = (): string => randomUUID();

/** Never `getRandomBytes` of the same library: in development that one falls back to `Math.random`. */
export const randomBytes = (count: number): Uint8Array => getRandomValues(new Uint8Array(count));

export const sha256 = async (bytes: Uint8Array): Promise<Uint8Array> =>
  new Uint8Array(await digest(CryptoDigestAlgorithm.SHA256, new Uint8Array(bytes)));

export const sha256Base64Url = async (text: string): Promise<string> =>
  bytesToBase64Url(await sha256(new TextEncoder().encode(text)));
