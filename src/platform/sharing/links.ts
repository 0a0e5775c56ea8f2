import * as Linking from 'expo-linking';
import { visitOtherApp } from '../device/otherApp';
import { mayOpen } from './addresses';

/** Hands an address to the app that takes it. False when it may not be opened or no app takes it. */
export async function openLink(url: string, isAllowed = mayOpen): Promise<boolean> {
  if (!isAllowed(url)) return false;
  try {
    const opening = Linking.openURL(url);
    // Not awaited: the caller only wants to know whether it opened.
    visitOtherApp(() => opening).catch(() => {});
    await opening;
    return true;
  } catch {
    return false;
  }
}

/** The app's own page of the system settings. */
export const openAppSettings = (): Promise<void> => visitOtherApp(Linking.openSettings);
