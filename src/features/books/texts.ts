import { type Translate, textOr } from '@/i18n/i18n';

/** The name of a value that the server sent. One that the app doesn't know is shown as it is. */
export function nameOf(section: string, value: string | null | undefined, t: Translate): string {
  if (!value) return '—';
  return textOr(`${section}.${value}`, value.replaceAll('_', ' '), t);
}

type Part = string | false | null | undefined;

export const fromTo = (from: Part, to: Part): string => [from, to].filter(Boolean).join(' → ');

export const trimmedOrNull = (text: string | undefined): string | null => text?.trim() || null;
