import { hasText, type Translate } from '@/i18n/i18n';

/** "filings_due_soon" reads "Filings due soon". */
export const humanize = (key: string): string => key.replaceAll('_', ' ').replace(/^./, (first) => first.toUpperCase());

/** The text for a value that the server sent, which may be one that the app doesn't know yet. */
export const textOr = (key: string, otherwise: string, t: Translate): string => (hasText(key) ? t(key) : otherwise);

/** Those of the parts that are there, in one line. */
export const joined = (...parts: (string | null | undefined)[]): string => parts.filter(Boolean).join(' · ');
