/*
 * Reads and checks form answers without stopping at the first faulty form or row. `problemsIn`
 * turns the refusal of `readFields` into a plain map from key to messages, and `problemsInRows`
 * does so for each row of a list. Callers can merge such maps and hand the result to
 * `refuseIfAny`, which throws once for all of them.
 */
import { isRecord } from '@/core/api/json';
import { day, flag, oneOf, readFields, text, whole } from '../../http/fields';
import { invalid, Refusal } from '../../http/refusal';
import { REGIONS } from '../../market/places';

/** Checks the answers of the dossier's and the carriers' forms, which name what is wrong by dotted keys. */

export type Answers = Record<string, unknown>;
type Reader = (value: unknown) => unknown;
export type Readers = Record<string, Reader>;
export type Problems = Record<string, string[]>;

export const STATES = Object.fromEntries(
  (REGIONS.find(({ country }) => country === 'US')?.subdivisions ?? []).map(({ code, name }) => [code, name]),
);

/**
 * A phone number needs 10 or 11 digits with anything between them, so '(312) 555-0190' passes. The
 * hyphens of `ssn` are optional, and a month runs from 01 to 12.
 */
export const KINDS = {
  text: text(),
  textarea: text({ max: 2000 }),
  date: day,
  bool: flag,
  month: text({ pattern: /^(19|20)\d\d-(0[1-9]|1[0-2])$/ }),
  tel: text({ pattern: /^(\D*\d){10,11}\D*$/ }),
  ssn: text({ pattern: /^\d{3}-?\d\d-?\d{4}$/ }),
  state: (value: unknown) => oneOf(...Object.keys(STATES))(value),
  // People group the digits of their miles.
  count: (value: unknown) => whole()(typeof value === 'string' ? value.replace(/[\s,]/g, '') : value),
};

export const answersIn = (value: unknown): Answers => (isRecord(value) ? value : {});

/**
 * An entry that is no object becomes an empty one instead of being dropped, so the rows after it
 * keep their index in the error keys.
 */
export const rowsIn = (value: unknown): Answers[] => (Array.isArray(value) ? value.map(answersIn) : []);

export function problemsIn(answers: unknown, readers: Readers, prefix = ''): Problems {
  try {
    readFields(answers, readers);
    return {};
  } catch (error) {
    // Only refusals are answers to the user. Other errors are passed on, so that a programming
    // mistake doesn't look like a faulty field.
    if (!(error instanceof Refusal)) throw error;
    // With the prefix 'employers.1.', a problem with `from` is reported as 'employers.1.from'.
    return Object.fromEntries(Object.entries(error.details.errors ?? {}).map(([key, texts]) => [prefix + key, texts]));
  }
}

export function problemsInRows(answers: Answers, key: string, readers: Readers, min: number, max: number): Problems {
  const rows = rowsIn(answers[key]);
  // A wrong number of rows is reported alone, under the list's own key; the rows are then not
  // checked. With `min` 0, an empty or missing list has no problems.
  if (rows.length < min) return { [key]: [`Add at least ${min}.`] };
  if (rows.length > max) return { [key]: [`There is room for ${max} at most.`] };
  return Object.assign({}, ...rows.map((row, index) => problemsIn(row, readers, `${key}.${index}.`)));
}

export function refuseIfAny(problems: Problems): void {
  if (Object.keys(problems).length > 0) throw invalid(problems);
}
