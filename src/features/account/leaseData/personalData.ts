import { useQuery } from '@tanstack/react-query';
import { apiPath } from '@/core/api/address';
import { fetchBare, holding } from '@/core/api/records';
import { sharePdfFrom } from '@/core/links/sharePdf';
import type { PersonalData } from './records';

export const personalDataKeys = { all: ['personal-data'] as const };

export async function fetchPersonalData(signal?: AbortSignal): Promise<PersonalData> {
  // An answer that doesn't come from our server must not look like an agreement that nobody has started.
  const { personal } = await fetchBare<PersonalData>('/api/v1/driver/personal', holding('personal'), { signal });
  return { personal };
}

export const usePersonalData = () =>
  useQuery({
    queryKey: personalDataKeys.all,
    queryFn: ({ signal }) => fetchPersonalData(signal),
    staleTime: 300_000,
  });

export const shareSignedDocument = async (key: string) =>
  sharePdfFrom(apiPath`/api/v1/driver/personal/documents/${key}`, `${key}.pdf`);
