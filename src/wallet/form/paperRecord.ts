/*
 * Turns the draft into the facts that go to the server with the pages. Dates that the rules and
 * the switch leave out become undefined, even if the draft still holds them. Each of the type's
 * own fields goes either to the details or to the notes, depending on its `detail`.
 */
import type { Translate } from '@/i18n/i18n';
import { joined } from '@/kit';
import type { DocumentUpload } from '../api';
import type { UnitRef } from '../records';
import type { PaperDraft } from './draft';
import type { DocumentFieldSpec } from './fieldLists';
import type { PaperRules } from './rules';

/** What every page of a paper is stored with. */
export type PaperRecord = Omit<DocumentUpload, 'fileUri' | 'fileName' | 'mimeType' | 'idempotencyKey'>;

/**
 * A null `unit` leaves both equipable fields undefined.
 */
export const paperRecord = (draft: PaperDraft, rules: PaperRules, unit: UnitRef | null, t: Translate): PaperRecord => ({
  type: draft.type,
  issuedAt: rules.showsIssued ? draft.issuedAt : undefined,
  expiresAt: rules.needsExpiry || draft.hasExpiry ? draft.expiresAt : undefined,
  notes: buildNotes(draft, rules, t),
  details: buildDetails(draft, rules.fields),
  equipableType: unit?.type,
  equipableUlid: unit?.ulid,
});

/** One line for each value that has no place among the details, between the title and the user's own notes. */
function buildNotes(draft: PaperDraft, { hasTitle, fields }: PaperRules, t: Translate): string | undefined {
  const line = (label: string, value: string) => (value.trim() ? `${label}: ${value.trim()}` : '');
  const lines = [
    hasTitle ? line(t('wallet.titleLabel'), draft.title) : '',
    ...fields.map(({ key, detail }) => (detail ? '' : line(t(`wallet.field.${key}`), draft[key]))),
    draft.notes.trim(),
  ];
  // An empty text becomes undefined, so that a paper without notes carries none.
  return joined(lines, '\n') || undefined;
}

function buildDetails(draft: PaperDraft, fields: readonly DocumentFieldSpec[]): Record<string, unknown> | undefined {
  // `flatMap` takes away one level of brackets: the outer pair goes and the name with its value
  // remains, while an empty list drops the field. Restrictions of "hearing_aid,grandfathered"
  // become `['restrictions', ['hearing_aid', 'grandfathered']]`.
  const details = fields.flatMap(({ key, detail, kind }) => {
    const value = draft[key].trim();
    return detail && value ? [[detail, kind === 'checks' ? value.split(',') : value]] : [];
  });
  return details.length > 0 ? Object.fromEntries(details) : undefined;
}
