import { isRecord } from '@/core/api/json';

export type Values = Record<string, unknown>;

/** One message by field key; a row's field stands under "group.index.field". */
export type FieldErrors = Record<string, string>;

export type SchemaField = {
  /** One flat key, also when it holds a point. */
  key: string;
  label: string;
  /** A kind that the app doesn't know is a plain text. */
  type: string;
  /** Only marks the label: the server says what is missing. */
  required?: boolean | undefined;
  options?: { value: string | number; label: string }[] | undefined;
  /** Another field's key, then the value, or the list of values, with which this one is shown. */
  show_if?: unknown;
  placeholder?: string | undefined;
};

export type SchemaGroup = {
  key: string;
  title: string;
  fields: SchemaField[];
  min?: number | undefined;
  max?: number | undefined;
  addLabel?: string | undefined;
};

export type Schema = { fields: SchemaField[]; groups: SchemaGroup[] };

export const labelOf = ({ label, required }: Pick<SchemaField, 'label' | 'required'>) =>
  required ? `${label} *` : label;

export function isShown({ show_if }: SchemaField, values: Values): boolean {
  if (!Array.isArray(show_if) || show_if.length < 2) return true;
  const [key, expected] = show_if;
  return Array.isArray(expected) ? expected.includes(values[key]) : values[key] === expected;
}

/** The rows of a group. The server writes a row without answers as an empty list. */
export const rowsOf = (value: unknown): Values[] => (Array.isArray(value) ? value.map(asRow) : []);

const asRow = (row: unknown) => (isRecord(row) ? row : {});

/** Every input on the screen, from the top down, with the key of its error. */
export function shownInputs({ fields, groups }: Schema, values: Values) {
  const inputsOf = (list: SchemaField[], row: Values, prefix: string) =>
    list.filter((field) => isShown(field, row)).map(({ key, type }) => ({ key: prefix + key, type, value: row[key] }));
  const inRows = groups.flatMap((group) =>
    rowsOf(values[group.key]).flatMap((row, index) => inputsOf(group.fields, row, `${group.key}.${index}.`)),
  );
  return [...inputsOf(fields, values, ''), ...inRows];
}

export function maskMonth(typed: string): string {
  const digits = typed.replace(/\D/g, '').slice(0, 6);
  return digits.length > 4 ? `${digits.slice(0, 4)}-${digits.slice(4)}` : digits;
}

export const ENDORSEMENTS = ['H', 'N', 'T', 'X', 'P', 'S'];

export const endorsementsIn = (text: string) => text.split(/[\s,;/]+/).filter((part) => ENDORSEMENTS.includes(part));

export function toggleEndorsement(text: string, letter: string): string {
  const held = endorsementsIn(text);
  return (held.includes(letter) ? held.filter((other) => other !== letter) : [...held, letter]).join(', ');
}
