/*
 * Orders a check's findings and puts them into words. `gravestFirst` sorts by severity, and
 * `findingText` looks up the wording by code and fills in the finding's values, with times
 * formatted for the language.
 */
import { hasText, type Translate } from '@/i18n/i18n';
import { formatDate, formatDateTimeWithTz } from '@/kit';
import type { RateConFinding } from './records';

const GRAVEST_FIRST = ['high', 'medium', 'info'];

const rank = ({ severity }: RateConFinding) => {
  const place = GRAVEST_FIRST.indexOf(severity);
  // An unknown severity gets 3, behind "info" at 2; the bare -1 would put it before "high".
  return place < 0 ? GRAVEST_FIRST.length : place;
};

/** Findings of one severity keep the server's order. */
export const gravestFirst = (findings: readonly RateConFinding[]): RateConFinding[] =>
  [...findings].sort((a, b) => rank(a) - rank(b));

/**
 * Values under these names are formatted as dates; those in the next list are shown as they come.
 */
const TIMES = ['created', 'modified', 'signed', 'issued', 'pickup'];
const OTHERS = ['apps', 'signer', 'count', 'saves', 'domain', 'terms', 'note'];

/** What a finding says, in the app's language; one that the app doesn't know shows its code. */
export function findingText({ code, params }: RateConFinding, t: Translate, language: string): string {
  const key = `ratecon.finding.${code}`;
  if (!hasText(key)) return code;
  // All known names are filled, with a dash where the value is missing, so no placeholder is left
  // standing in the text.
  const values = [...TIMES, ...OTHERS].map((name) => [name, valueText(name, params?.[name], language)]);
  return t(key, Object.fromEntries(values));
}

function valueText(name: string, value: unknown, language: string): string {
  if (value === undefined || value === null) return '—';
  const text = String(value);
  if (!TIMES.includes(name)) return text;
  // Ten characters or fewer is a day without a time: "2026-03-05" gets no clock time,
  // "2026-03-04T09:30:00" does.
  const isDay = text.length <= 'YYYY-MM-DD'.length;
  return isDay ? formatDate(text, language) : formatDateTimeWithTz(text, language);
}
