import { simulator } from '../simulator.web';

type BiometricKind = 'face' | 'fingerprint' | 'iris';

export async function biometricKinds(): Promise<BiometricKind[]> {
  return simulator.biometricKinds;
}

export async function biometricReady(): Promise<boolean> {
  return simulator.biometricKinds.length > 0;
}

export async function authenticate(_texts: { prompt?: string; cancel?: string } = {}): Promise<boolean> {
  return simulator.biometricAnswer;
}
