import { useMutation, useQuery, useQueryClient } from '@tanstack/react-query';
import { apiPath } from '@/core/api/address';
import { apiFetch } from '@/core/api/client';
import { fetchRows } from '@/core/api/records';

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

const toggled = (note: FacilityNote): FacilityNote => ({
  ...note,
  voted: !note.voted,
  helpful_count: note.helpful_count + (note.voted ? -1 : 1),
});

/** Takes the tip's ulid. One request both marks and unmarks. */
export function useToggleHelpful(facilityUlid: string) {
  const client = useQueryClient();
  const queryKey = noteKeys.facility(facilityUlid);
  return useMutation({
    mutationFn: (ulid: string) => apiFetch(apiPath`/api/v1/community/notes/${ulid}/helpful`, { method: 'POST' }),
    onMutate: async (ulid) => {
      await client.cancelQueries({ queryKey });
      client.setQueryData<FacilityNote[]>(queryKey, (notes) =>
        notes?.map((note) => (note.ulid === ulid ? toggled(note) : note)),
      );
    },
    onSettled: () => client.invalidateQueries({ queryKey }),
  });
}
