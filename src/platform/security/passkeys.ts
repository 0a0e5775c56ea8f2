import { fromOtherApp } from '../device/otherApp';
import { hasNativeModule } from '../nativeModules';
import type { CreatedPasskey, PasskeyCreationOptions, PasskeyProof, PasskeyRequestOptions } from './passkeyTypes';

function loadPasskeys(): typeof import('react-native-passkeys') {
  if (!hasNativeModule('ReactNativePasskeys')) throw new Error('This build has no passkeys.');
  return require('react-native-passkeys');
}

/** True from Android 9 on. Never rejects. */
export async function passkeysSupported(): Promise<boolean> {
  try {
    return loadPasskeys().isSupported();
  } catch {
    return false;
  }
}

/** Null when the user closed the prompt; any other failure rejects. */
export async function createPasskey(options: PasskeyCreationOptions): Promise<CreatedPasskey | null> {
  const { create } = loadPasskeys();
  return fromOtherApp(() => create(options)).catch(nullWhenCancelled);
}

/** Null when the user closed the prompt; any other failure rejects, also a phone that holds no such passkey. */
export async function getPasskey(options: PasskeyRequestOptions): Promise<PasskeyProof | null> {
  const { get } = loadPasskeys();
  return fromOtherApp(() => get(options)).catch(nullWhenCancelled);
}

/** All failures of one call share their code; only the message tells them apart. */
function nullWhenCancelled(error: unknown): null {
  if (error instanceof Error && error.message.includes('UserCancelled')) return null;
  throw error;
}
