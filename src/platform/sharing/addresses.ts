import { settings } from '../settings';

/** Apps that the app hands a text or a link to on purpose. */
const APP_SCHEMES = ['whatsapp', 'tg', 'fb-messenger', 'viber'];
const PERSON_SCHEMES = ['tel', 'mailto', 'sms'];

const schemeOf = (url: string) => /^([a-z][a-z0-9+.-]*):/i.exec(url)?.[1]?.toLowerCase() ?? '';

/** The app's own server may speak plain HTTP on a developer's machine. */
const isOwn = (url: string) =>
  [settings.apiUrl, settings.webUrl].some(
    (base) => base !== '' && (url === base || (/^[/?#]/.test(url.slice(base.length)) && url.startsWith(base))),
  );

/** Addresses come from servers, other users and links: anything but a web page stays shut. */
export const isWebPage = (url: string): boolean => /^https:\/\//i.test(url) || isOwn(url);

/** A seller's own site or video, which may have no certificate. Nothing of the user's goes with it. */
export const isPublicSite = (url: string): boolean => /^https?:\/\//i.test(url);

export const isAppLink = (url: string): boolean => APP_SCHEMES.includes(schemeOf(url));

export const mayOpen = (url: string): boolean =>
  isWebPage(url) || isAppLink(url) || PERSON_SCHEMES.includes(schemeOf(url));
