import { query } from '@/core/api/address';
import { openLink } from '@/platform/sharing/links';
import { shareText } from '@/platform/sharing/share';

export const SHARE_TARGETS = ['whatsapp', 'telegram', 'messenger', 'facebook', 'x', 'viber', 'sms', 'email'] as const;

export type ShareTarget = (typeof SHARE_TARGETS)[number];

export type SharePayload = {
  url: string;
  /** For targets that take the link apart from the words. */
  text: string;
  /** Holds the link. */
  message: string;
  subject: string;
};

/** In the order in which they are tried: the app first, then its web page where it has one. */
export function shareUrls(target: ShareTarget, { url, text, message, subject }: SharePayload): string[] {
  const urls = {
    whatsapp: ['whatsapp://send', 'https://wa.me/'].map((base) => base + query({ text: message })),
    telegram: ['tg://msg_url', 'https://t.me/share/url'].map((base) => base + query({ url, text })),
    messenger: [`fb-messenger://share${query({ link: url })}`],
    facebook: [`https://www.facebook.com/sharer/sharer.php${query({ u: url })}`],
    x: [`https://x.com/intent/tweet${query({ text, url })}`],
    viber: [`viber://forward${query({ text: message })}`],
    sms: [`sms:${query({ body: message })}`],
    email: [`mailto:${query({ subject, body: message })}`],
  };
  return urls[target];
}

/** False when none of its addresses opened. */
export async function openShareTarget(target: ShareTarget, payload: SharePayload): Promise<boolean> {
  for (const url of shareUrls(target, payload)) if (await openLink(url)) return true;
  return false;
}

export async function shareSystem({ message, subject }: SharePayload): Promise<void> {
  await shareText(message, subject);
}
