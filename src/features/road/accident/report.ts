/*
 * Turns a draft into the payload for the server, a refused payload back into a draft, and a draft
 * into the lines of the review. The functions keep no state and change nothing they are given. The
 * way there and back isn't exact: texts come back trimmed, empty witnesses are gone, and "2
 * people" returns as "2". A field added to the report needs its place in both directions, or a
 * refusal loses it.
 */
import type { Translate } from '@/i18n/i18n';
import { dotted } from '@/kit';
import type { QueueItem } from '@/outbox/items';
import type { AccidentReport } from '@/outbox/payloads';
import type { RoadsidePlace } from '../roadside/place';
import { type AccidentDraft, NEW_DRAFT } from './records';

/**
 * Blank counts as not given: "  " becomes null, and " Lee " becomes "Lee".
 */
const textOrNull = (typed: string): string | null => typed.trim() || null;

/** "2 people" is two, and nothing at all is none. */
export const injuriesOf = ({ injuries }: AccidentDraft): number => Number(injuries.replace(/\D/g, ''));

/**
 * Comes from the caller rather than from the draft, as a draft without entries has no time yet.
 */
type Scene = { occurredAt: string; place: RoadsidePlace | null };

/** What the server gets, field by field in its order. */
export function reportOf(draft: AccidentDraft, { occurredAt, place }: Scene): AccidentReport {
  // Below, ?? rather than || keeps a coordinate of 0. Witnesses are filtered after their blanks
  // have become null, so one with nothing but spaces is left out.
  const { otherParty, police } = draft;
  return {
    occurred_at: occurredAt,
    description: draft.description.trim(),
    location_description: place?.address ?? null,
    lat: place?.lat ?? null,
    lng: place?.lng ?? null,
    injuries: injuriesOf(draft),
    fatalities: draft.someoneKilled ? 1 : 0,
    tow_away: draft.towAway,
    hazmat_release: draft.hazmatReleased,
    citation_issued: draft.ticketIssued,
    police_report_number: textOrNull(police.number),
    police_department: textOrNull(police.department),
    officer_name: textOrNull(police.officer),
    insurer_notified: draft.insurerNotified,
    insurer_report_number: textOrNull(draft.claimNumber),
    other_party: {
      name: textOrNull(otherParty.name),
      phone: textOrNull(otherParty.phone),
      plate: textOrNull(otherParty.plate),
      insurer: textOrNull(otherParty.insurer),
      policy: textOrNull(otherParty.policy),
    },
    witnesses: draft.witnesses
      .map(({ name, phone, note }) => ({ name: textOrNull(name), phone: textOrNull(phone), note: textOrNull(note) }))
      .filter(({ name, phone, note }) => name || phone || note),
  };
}

/**
 * The inverse of textOrNull, for fields that need a string: null becomes "". Object.fromEntries
 * forgets the key names, and the cast restores them.
 */
const asTyped = <Name extends string>(texts: Record<Name, string | null>) =>
  Object.fromEntries(Object.entries(texts).map(([name, text]) => [name, text ?? ''])) as Record<Name, string>;

/** The entries of a report that the server refused. */
export function draftOf({ payload, photos, company }: QueueItem<'accident'>, refusal: string): AccidentDraft {
  // The payload's time becomes begun again, so the next attempt reports the same time, and
  // takeBack can recognise a report it already has. Coordinates are compared with null because 0
  // is valid. Witnesses travel without ids and are numbered anew from 1.
  const { lat, lng } = payload;
  return {
    ...NEW_DRAFT,
    begun: payload.occurred_at,
    ...(company && { company }),
    place: lat === null || lng === null ? null : { lat, lng, address: payload.location_description },
    step: 'review',
    description: payload.description,
    injuries: String(payload.injuries),
    someoneKilled: payload.fatalities > 0,
    towAway: payload.tow_away,
    hazmatReleased: payload.hazmat_release,
    photos,
    otherParty: asTyped(payload.other_party),
    witnesses: payload.witnesses.map((witness, index) => ({ ...asTyped(witness), id: index + 1 })),
    police: asTyped({
      number: payload.police_report_number,
      department: payload.police_department,
      officer: payload.officer_name,
    }),
    ticketIssued: payload.citation_issued,
    insurerNotified: payload.insurer_notified,
    claimNumber: payload.insurer_report_number ?? '',
    refusal,
  };
}

const NOTHING = '—';

/** The lines of the review: label and value. */
export function summaryOf(draft: AccidentDraft, t: Translate): [label: string, value: string][] {
  const { otherParty, witnesses, police, claimNumber } = draft;
  // Only false is filtered out, so a count of 0 stays: no injuries and a towed car give "0"
  // followed by the tow-away label.
  const harm = [
    injuriesOf(draft),
    draft.someoneKilled && t('accident.fatal'),
    draft.towAway && t('accident.towAway'),
  ].filter((part) => part !== false);
  // A claim number goes before the mere note that the insurer was told, and the dash appears when
  // there is neither.
  return [
    [t('accident.step.what'), draft.description.trim() || NOTHING],
    [t('accident.injuries'), harm.join(' · ')],
    [t('accident.step.photos'), String(draft.photos.length)],
    [t('accident.otherParty'), dotted(otherParty.name, otherParty.plate) || NOTHING],
    [t('accident.witnesses'), String(witnesses.filter(({ name, phone }) => name || phone).length)],
    [t('accident.reportNumber'), police.number || NOTHING],
    [t('accident.claimNumber'), claimNumber || (draft.insurerNotified ? t('accident.notified') : NOTHING)],
  ];
}
