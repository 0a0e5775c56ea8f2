import { isRecord } from '@/core/api/json';
import { parseWhole } from '@/kit';
import { rowsOf, type Values } from '../form/schema';

export const pick = (source: Values, keys: string[]): Values =>
  Object.fromEntries(keys.map((key) => [key, source[key] ?? null]));

export const clean = (values: Values): Values =>
  Object.fromEntries(Object.entries(values).map(([key, value]) => [key, value === '' ? null : value]));

/** "No" is an answer. */
export const isFilled = (row: Values) => Object.values(row).some((value) => (value ?? '') !== '');

export const filledRows = (rows: unknown) => rowsOf(rows).filter(isFilled).map(clean);

/** Without the key the SSN on file stays; null would wipe it. */
export function dumpPersonal(values: Values): Values {
  const { ssn, ...rest } = clean(values);
  return ssn ? { ...rest, ssn } : rest;
}

export const EXPERIENCE_KINDS = ['ts', 'st', 'dbl', 'other'];

/** The form holds `experience.ts.miles` under the flat key "ts.miles". */
export function loadExperience({ experience }: Values): Values {
  const entries = EXPERIENCE_KINDS.flatMap((kind) => {
    const answers = isRecord(experience) && experience[kind];
    return Object.entries(isRecord(answers) ? answers : {}).map(([name, value]) => [`${kind}.${name}`, value]);
  });
  return Object.fromEntries(entries);
}

export function dumpExperience(values: Values): Values {
  const experience: Record<string, Values> = {};
  for (const [key, value] of Object.entries(clean(values))) {
    const [kind, name] = key.split('.');
    if (kind && name) experience[kind] = { ...experience[kind], [name]: value };
  }
  return { experience };
}

/** What can't be read stays as it was typed: it must never turn into "nobody was hurt". */
function countOf(value: unknown): unknown {
  const count = parseWhole(String(value ?? ''));
  if (count === 'empty') return 0;
  return count === 'unreadable' ? value : count;
}

export function dumpIncidents(key: 'accidents' | 'convictions', values: Values): Values {
  const none = values[`${key}_none`] === true;
  const rows = none ? [] : filledRows(values[key]);
  const counted = (row: Values) => ({ ...row, fatalities: countOf(row.fatalities), injuries: countOf(row.injuries) });
  return { [`${key}_none`]: none, [key]: key === 'accidents' ? rows.map(counted) : rows };
}
