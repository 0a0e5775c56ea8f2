/*
 * Reads and writes the tips of a facility. They are cached as a plain list under one key per
 * facility, and adding, deleting and voting each name that key. A vote also edits the cached row
 * through `atOnce`, whereas a report names no key here.
 */
import { useQuery } from '@tanstack/react-query';
import { apiPath } from '@/core/api/address';
import { apiFetch } from '@/core/api/client';
import { fetchListOrNone } from '@/core/api/records';
import { patchRow } from '@/core/api/rowEdits';
import { useRowChange } from '@/core/api/useRowChange';
import { useWrite } from '@/core/api/useWrite';
import { showFailure } from '@/core/form/failures';
import { reportContent } from '../../forum/reports';
import { facilityPath } from '../api';

export const NOTE_KINDS = ['entrance', 'parking', 'docks', 'check_in', 'hours', 'other'] as const;

/** A driver's tip about a facility. */
export type FacilityNote = {
  ulid: string;
  kind: (typeof NOTE_KINDS)[number];
  body: string;
  helpful_count: number;
  /** The user found it helpful. */
  voted: boolean;
  /** The user wrote it. */
  mine: boolean;
};

export const noteKeys = { facility: (ulid: string) => ['facility-notes', ulid] as const };

const notesPath = (facilityUlid: string) => `${facilityPath(facilityUlid)}/notes`;

export const useFacilityNotes = (facilityUlid: string) =>
  useQuery({
    queryKey: noteKeys.facility(facilityUlid),
    // Unwraps `data`, so users of the hook get the array itself.
    queryFn: async ({ signal }) =>
      (await fetchListOrNone<{ data: FacilityNote[] }>(notesPath(facilityUlid), { signal })).data,
    staleTime: 300_000,
    enabled: facilityUlid !== '',
  });

/**
 * Takes the old vote out of the count and puts the new one in. With a count of 5, marking gives 5
 * - 0 + 1 = 6 and unmarking gives 5 - 1 + 0 = 4. A vote that is already as wished leaves the count
 * at 5.
 */
const withVote = (note: FacilityNote, voted: boolean) => ({
  voted,
  helpful_count: note.helpful_count - Number(note.voted) + Number(voted),
});

/** Takes the tip as it is shown. One request both marks and unmarks. */
export function useToggleHelpful(facilityUlid: string) {
  const keys = [noteKeys.facility(facilityUlid)];
  return useRowChange({
    send: ({ ulid }: FacilityNote) => apiFetch(apiPath`/api/v1/community/notes/${ulid}/helpful`, { method: 'POST' }),
    // Names the tip and the state wanted, the opposite of the one shown, since the request itself
    // doesn't say which is meant.
    wish: ({ ulid, voted }) => [`helpful ${ulid}`, !voted],
    // The new state comes from the tip as shown, but the count is worked out from the row being
    // patched, so a row that already has that vote isn't counted twice.
    atOnce: ({ ulid, voted }) => patchRow<FacilityNote>(keys, ulid, (note) => withVote(note, !voted)),
    refresh: () => keys,
    onError: showFailure,
  });
}

export const useAddNote = (facilityUlid: string) =>
  useWrite(
    (json: Pick<FacilityNote, 'kind' | 'body'>) => apiFetch(notesPath(facilityUlid), { json }),
    noteKeys.facility(facilityUlid),
  );

/**
 * The address needs the tip's ulid alone; the facility is there for the key.
 */
export const useDeleteNote = (facilityUlid: string) =>
  useWrite(
    (ulid: string) => apiFetch(apiPath`/api/v1/community/notes/${ulid}`, { method: 'DELETE' }),
    noteKeys.facility(facilityUlid),
  );

export const reportNote = (ulid: string) => reportContent({ type: 'note', ulid, reason: null });
