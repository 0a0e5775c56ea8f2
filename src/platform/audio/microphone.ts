import { getRecordingPermissionsAsync, requestRecordingPermissionsAsync } from 'expo-audio';
import { fromOtherApp } from '../device/otherApp';

/** Asks the user when the app may not use the microphone yet. */
export async function askMicrophoneAccess(): Promise<boolean> {
  try {
    if ((await getRecordingPermissionsAsync()).granted) return true;
    return (await fromOtherApp(requestRecordingPermissionsAsync)).granted;
  } catch {
    return false;
  }
}
