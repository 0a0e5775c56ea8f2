import * as WebBrowser from 'expo-web-browser';
import { fromOtherApp, visitOtherApp } from '../device/otherApp';
import { isWebPage } from './addresses';

type AuthSessionResult = { type: 'success'; url: string } | { type: 'cancel' | 'dismiss' | 'unavailable' };

/** Shows a web page over the app and resolves when the user is back; false when it could not be opened. */
export async function openPage(url: string): Promise<boolean> {
  if (!isWebPage(url)) return false;
  try {
    await visitOtherApp(() => WebBrowser.openBrowserAsync(url));
    return true;
  } catch {
    return false;
  }
}

/** Opens a sign-in page with the browser's own sign-in state, until it leads to an address that begins with `returnUrl`. */
export async function openAuthSession(url: string, returnUrl: string): Promise<AuthSessionResult> {
  if (!isWebPage(url)) return { type: 'unavailable' };
  try {
    const result = await fromOtherApp(() => WebBrowser.openAuthSessionAsync(url, returnUrl));
    if (result.type === 'success') return { type: 'success', url: result.url };
    return { type: result.type === 'cancel' || result.type === 'dismiss' ? result.type : 'unavailable' };
  } catch {
    return { type: 'unavailable' };
  }
}
