/*
 * Reads the tips about one facility and lets the user mark or unmark one as helpful. The query and
 * the vote share one cache key per facility, so the row that a press edits is the row the screen
 * reads.
 */
import { useQuery } from '@tanstack/react-query';
import { apiPath } from '@/core/api/address';
import { apiFetch } from '@/core/api/client';
import { fetchRows } from '@/core/api/records';
import { patchRow } from '@/core/api/rowEdits';
import { useRowChange } from '@/core/api/useRowChange';

/** A driver's tip about a facility. */
export type FacilityNote = {
  ulid: string;
  kind: 'entrance' | 'parking' | 'docks' | 'check_in' | 'hours' | 'other';
  body: string;
  helpful_count: number;
  /** The user found it helpful. */
  voted: boolean;
  /** The user wrote it. */
  mine: boolean;
};

export const noteKeys = { facility: (ulid: string) => ['facility-notes', ulid] as const };

export const useFacilityNotes = (facilityUlid: string) =>
  useQuery({
    queryKey: noteKeys.facility(facilityUlid),
    queryFn: ({ signal }) =>
      fetchRows<FacilityNote>(apiPath`/api/v1/community/facilities/${facilityUlid}/notes`, { signal }),
    staleTime: 300_000,
    enabled: facilityUlid !== '',
  });

/**
 * Takes the old vote out of the count before adding the new one, so setting the same value twice
 * changes nothing. Unmarking a tip with 5 votes gives 5 - 1 + 0 = 4, and marking it again gives 4
 * - 0 + 1 = 5.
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
    // The wished value is the opposite of what the pressed tip showed, not of what the cache holds
    // by then.
    atOnce: ({ ulid, voted }) => patchRow<FacilityNote>(keys, ulid, (note) => withVote(note, !voted)),
    refresh: () => keys,
  });
}
