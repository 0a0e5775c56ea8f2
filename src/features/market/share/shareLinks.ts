import { query } from '@/core/api/address';

export type Shared = { title: string; url: string };

export const shareMessage = ({ title, url }: Shared): string => `${title}\n${url}`;

/** Public web pages, which hand over to the app where it is installed. */
export const shareLinks = (shared: Shared) => ({
  whatsapp: `https://wa.me/${query({ text: shareMessage(shared) })}`,
  telegram: `https://t.me/share/url${query({ url: shared.url, text: shared.title })}`,
  facebook: `https://www.facebook.com/sharer/sharer.php${query({ u: shared.url })}`,
});
