import { createHash, randomUUID as randomId } from 'node:crypto';

/** The phone's own random numbers and digests, as Node has them, for every test. */
export const CryptoDigestAlgorithm = { SHA256: 'sha256' };

// Not by `webcrypto`, whose answer comes from another thread: a test with false timers would not wait for it.
export const digest = async (algorithm: string, data: Uint8Array) => createHash(algorithm).update(data).digest();
export const randomUUID = () => randomId();
