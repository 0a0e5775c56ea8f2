import { visitOtherApp } from '../device/otherApp';
import { isWebPage } from './addresses';
import { openLink } from './links.web';

type AuthSessionResult = { type: 'success'; url: string } | { type: 'cancel' | 'dismiss' | 'unavailable' };

export async function openPage(url: string): Promise<boolean> {
  if (!isWebPage(url)) return false;
  await visitOtherApp(() => openLink(url));
  return true;
}

const CLOSED_CHECK_MS = 300;

/**
 * A browser cannot follow the app's own links. The sample back end's sign-in page, opened in a small window, posts
 * the return address to the window that opened it instead.
 */
export function openAuthSession(url: string, returnUrl: string): Promise<AuthSessionResult> {
  const page = isWebPage(url) ? window.open(url, '_blank', 'popup,width=480,height=640') : null;
  if (!page) return Promise.resolve({ type: 'unavailable' });
  return new Promise((resolve) => {
    const finish = (result: AuthSessionResult) => {
      clearInterval(timer);
      window.removeEventListener('message', take);
      page.close();
      resolve(result);
    };
    const take = ({ source, origin, data }: MessageEvent<unknown>) => {
      const ours = source === page && origin === new URL(url).origin;
      if (ours && typeof data === 'string' && data.startsWith(returnUrl)) finish({ type: 'success', url: data });
    };
    const timer = setInterval(() => {
      if (page.closed) finish({ type: 'dismiss' });
    }, CLOSED_CHECK_MS);
    window.addEventListener('message', take);
  });
}
