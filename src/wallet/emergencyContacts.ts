import { useQuery } from '@tanstack/react-query';
import { apiFetch } from '@/core/api/client';
import { apiErrorFromResponse } from '@/core/api/errors';

/** A person to reach when something happens on the road. */
export type EmergencyContact = {
  ulid: string;
  name: string;
  /** As the phone mask writes it: "(555) 123-4567". */
  phone: string;
  email?: string | null;
  relationship?: string | null;
  notes?: string | null;
  /** Called first. */
  is_primary?: boolean;
};

export const emergencyKeys = { all: ['emergency-contacts'] as const };

export async function fetchEmergencyContacts(signal?: AbortSignal): Promise<EmergencyContact[]> {
  const answer = await apiFetch<{ data?: EmergencyContact[] } | undefined>('/api/v1/personal/emergency-contacts', {
    signal,
  });
  if (!Array.isArray(answer?.data)) throw apiErrorFromResponse(500);
  return answer.data;
}

export const useEmergencyContacts = () =>
  useQuery({
    queryKey: emergencyKeys.all,
    queryFn: ({ signal }) => fetchEmergencyContacts(signal),
    staleTime: 30_000,
  });
