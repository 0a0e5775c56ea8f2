import { CryptoDigestAlgorithm, digest, randomUUID } from 'expo-crypto';
import { bytesToBase64Url } from '../base64';

export const randomUuid = (): string => randomUUID();

const sha256 = async (bytes: Uint8Array): Promise<Uint8Array> =>
  new Uint8Array(await digest(CryptoDigestAlgorithm.SHA256, new Uint8Array(bytes)));

export const sha256Base64Url = async (text: string): Promise<string> =>
  bytesToBase64Url(await sha256(new TextEncoder().encode(text)));
