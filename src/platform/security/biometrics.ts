import {
  AuthenticationType,
  authenticateAsync,
  hasHardwareAsync,
  isEnrolledAsync,
  supportedAuthenticationTypesAsync,
} from 'expo-local-authentication';
import { fromOtherApp } from '../device/otherApp';

type BiometricKind = 'face' | 'fingerprint' | 'iris';

const KINDS: Record<AuthenticationType, BiometricKind> = {
  [AuthenticationType.FACIAL_RECOGNITION]: 'face',
  [AuthenticationType.FINGERPRINT]: 'fingerprint',
  [AuthenticationType.IRIS]: 'iris',
};

/** What the phone can recognise, whether or not anything is enrolled. */
export async function biometricKinds(): Promise<BiometricKind[]> {
  try {
    return (await supportedAuthenticationTypesAsync()).map((type) => KINDS[type]);
  } catch {
    return [];
  }
}

/** Whether the phone has the hardware and somebody is enrolled. */
export async function biometricReady(): Promise<boolean> {
  try {
    const [present, enrolled] = await Promise.all([hasHardwareAsync(), isEnrolledAsync()]);
    return present && enrolled;
  } catch {
    return false;
  }
}

/** One system prompt, which also takes the phone's own PIN, pattern or password. Any failure is a no. */
export async function authenticate(texts: { prompt?: string; cancel?: string } = {}): Promise<boolean> {
  try {
    const result = await fromOtherApp(() =>
      authenticateAsync({
        ...(texts.prompt ? { promptMessage: texts.prompt } : {}),
        ...(texts.cancel ? { cancelLabel: texts.cancel } : {}),
      }),
    );
    return result.success;
  } catch {
    return false;
  }
}
