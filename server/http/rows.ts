/*
 * Helpers shared by routes and totals for lists of records: looking one up or refusing with a 404,
 * adding up, dividing by miles, and sorting into a new list.
 */
import { notFound } from './refusal';

/** For a route whose path names one record. */
export type OfOne = { Params: { ulid: string } };

export function found<Row extends { ulid: string }>(rows: Row[], ulid: string): Row {
  const row = rows.find((candidate) => candidate.ulid === ulid);
  if (!row) throw notFound();
  return row;
}

export const sumOf = <Row>(rows: Row[], amount: (row: Row) => number) =>
  rows.reduce((sum, row) => sum + amount(row), 0);

export const centsOf = (rows: { amount_cents: number }[]) => sumOf(rows, ({ amount_cents }) => amount_cents);

/**
 * Null instead of a division by zero where there are no miles. 130000 cents over 357 miles give
 * 364.
 */
export const perMile = (cents: number, miles: number) => (miles > 0 ? Math.round(cents / miles) : null);

export const latestFirst = <Row>(rows: Row[], dateOf: (row: Row) => string) =>
  rows.toSorted((a, b) => dateOf(b).localeCompare(dateOf(a)));
