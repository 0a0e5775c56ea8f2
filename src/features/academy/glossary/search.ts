/*
 * Narrows a glossary that is already loaded by kind and by search text, without regard to
 * capitals.
 */
import type { GlossaryEntry, GlossaryKind } from '../data/records';

export type GlossaryFilter = GlossaryKind | 'all';

/** Looks into headwords and translations only, and keeps the order. */
export function searchGlossary(entries: GlossaryEntry[], filter: GlossaryFilter, search: string): GlossaryEntry[] {
  const needle = search.trim().toLowerCase();
  // A missing text counts as empty, so it never throws and still matches a blank search.
  const holds = (text: string | null | undefined) => (text ?? '').toLowerCase().includes(needle);
  return entries.filter(
    ({ kind, headword, translation }) =>
      (filter === 'all' || kind === filter) && (holds(headword) || holds(translation)),
  );
}
