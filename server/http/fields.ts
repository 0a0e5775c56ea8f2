import { isRecord } from '@/core/api/json';
import { invalid } from './refusal';

/** What is wrong with a value, worded to follow "The email field ". */
class Complaint extends Error {}

type Reader<T> = (value: unknown) => T;

const isAbsent = (value: unknown) => value === undefined || value === null || value === '';

/** Reads the named fields of a request's body; a 422 lists everything that is wrong with them. */
export function readFields<T extends Record<string, unknown>>(
  body: unknown,
  readers: { [K in keyof T]: Reader<T[K]> },
) {
  const record = isRecord(body) ? body : {};
  const errors: Record<string, string[]> = {};
  const values: Partial<T> = {};
  for (const name in readers) {
    try {
      const value = readers[name](Object.hasOwn(record, name) ? record[name] : undefined);
      if (value !== undefined) values[name] = value;
    } catch (error) {
      if (!(error instanceof Complaint)) throw error;
      errors[name] = [`The ${name.replaceAll('_', ' ')} field ${error.message}`];
    }
  }
  if (Object.keys(errors).length > 0) throw invalid(errors);
  return values as T;
}

export function text({ min = 1, max = 255, pattern }: { min?: number; max?: number; pattern?: RegExp } = {}) {
  return (value: unknown): string => {
    if (isAbsent(value)) throw new Complaint('is required.');
    if (typeof value !== 'string') throw new Complaint('must be a text.');
    if (value.length < min) throw new Complaint(`must be at least ${min} characters.`);
    if (value.length > max) throw new Complaint(`must not be longer than ${max} characters.`);
    if (pattern && !pattern.test(value)) throw new Complaint('is not valid.');
    return value;
  };
}

export const email: Reader<string> = (value) =>
  text({ pattern: /^\s*[^\s@]+@[^\s@]+\.[^\s@]+\s*$/ })(value)
    .trim()
    .toLowerCase();

/** A calendar day, also one that exists: 2026-02-30 does not. */
export const day: Reader<string> = (value) => {
  const written = text({ pattern: /^\d{4}-\d{2}-\d{2}$/ })(value);
  const date = new Date(`${written}T00:00:00Z`);
  if (Number.isNaN(date.getTime()) || !date.toISOString().startsWith(written)) throw new Complaint('is not a date.');
  return written;
};

export function oneOf<const T extends string>(...choices: T[]): Reader<T> {
  return (value) => {
    const choice = choices.find((candidate) => candidate === text()(value));
    if (choice === undefined) throw new Complaint(`must be one of ${choices.join(', ')}.`);
    return choice;
  };
}

/** A whole number, also written as text the way a form sends it. */
export function whole({ min = 0 }: { min?: number } = {}): Reader<number> {
  return (value) => {
    if (isAbsent(value)) throw new Complaint('is required.');
    const number = typeof value === 'string' && /^-?\d+$/.test(value) ? Number(value) : value;
    if (typeof number !== 'number' || !Number.isSafeInteger(number)) throw new Complaint('must be a whole number.');
    if (number < min) throw new Complaint(`must be at least ${min}.`);
    return number;
  };
}

/** A number with or without decimals, also written as text. */
export function number({ min, max = Number.MAX_VALUE }: { min: number; max?: number }): Reader<number> {
  return (value) => {
    if (isAbsent(value)) throw new Complaint('is required.');
    const given = typeof value === 'string' && /^-?\d+(\.\d+)?$/.test(value) ? Number(value) : value;
    if (typeof given !== 'number') throw new Complaint('must be a number.');
    if (given < min || given > max) throw new Complaint('is out of range.');
    return given;
  };
}

export const flag: Reader<boolean> = (value) => {
  if (typeof value !== 'boolean') throw new Complaint('must be true or false.');
  return value;
};

export const listOf =
  <T>(reader: Reader<T>): Reader<T[]> =>
  (value) => {
    if (!Array.isArray(value)) throw new Complaint('must be a list.');
    return value.map((entry) => reader(entry));
  };

/** Left out stays left out. */
export const optional =
  <T>(reader: Reader<T>): Reader<T | undefined> =>
  (value) =>
    value === undefined ? undefined : reader(value);

/** Left out stays left out; null or an empty text clears the field. */
export const clearable =
  <T>(reader: Reader<T>): Reader<T | null | undefined> =>
  (value) =>
    value === undefined ? undefined : isAbsent(value) ? null : reader(value);

/** Left out, null and an empty text all come out as null. */
export const orNull =
  <T>(reader: Reader<T>): Reader<T | null> =>
  (value) =>
    clearable(reader)(value) ?? null;

export const stars: Reader<number> = (value) => number({ min: 1, max: 5 })(whole()(value));
