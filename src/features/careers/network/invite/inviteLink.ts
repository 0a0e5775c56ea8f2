import { settings } from '@/platform/settings';
import { openLink } from '@/platform/sharing/links';

export const INVITE_BASE = settings.webUrl;

export const inviteLink = (code?: string | null): string => (code ? `${INVITE_BASE}/i/${code}` : INVITE_BASE);

/** An address as people read it. */
export const withoutScheme = (url: string): string => url.replace(/^https:\/\//, '');

/** Opens the SMS composer; rejects when no app takes it. */
export async function sendInvite(phone: string, text: string): Promise<void> {
  // Any app can write into the address book: a number must not bring a text of its own.
  const number = phone.replace(/[?&#%]/g, encodeURIComponent);
  if (!(await openLink(`sms:${number}?body=${encodeURIComponent(text)}`)))
    throw new Error('No app sends text messages.');
}
