/*
 * Turns the entries of the exception form into the payload that is reported, with null for
 * whatever was left blank.
 */
import type { LoadException } from '@/outbox/payloads';
import { normalizeCode } from '../stops/normalizeCode';

type ExceptionKind = LoadException['kind'];

export const EXCEPTION_KINDS = [
  'trailer_damage',
  'seal_mismatch',
  'seal_broken',
  'freight_damage',
  'other',
] as const satisfies ExceptionKind[];

/**
 * Decides whether the typed seals are sent at all.
 */
export const isAboutSeal = (kind: ExceptionKind): boolean => kind === 'seal_mismatch' || kind === 'seal_broken';

/** What the form holds. The seals stay there when the kind changes. */
export type ExceptionEntries = {
  kind: ExceptionKind;
  expectedSeal: string;
  foundSeal: string;
  trailer: string;
  note: string;
};

export function exceptionReport(entries: ExceptionEntries, stopSequence: number | null): LoadException {
  const { kind, expectedSeal, foundSeal, trailer, note } = entries;
  // For 'other' this is null even if a seal was typed before the kind changed. For a seal kind, a
  // code that normalizes to an empty text is null too.
  const seal = (text: string) => (isAboutSeal(kind) && normalizeCode(text)) || null;
  return {
    kind,
    stop_sequence: stopSequence,
    trailer_number: normalizeCode(trailer) || null,
    expected_seal: seal(expectedSeal),
    found_seal: seal(foundSeal),
    note: note.trim() || null,
  };
}
