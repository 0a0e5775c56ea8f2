import { useQuery } from '@tanstack/react-query';
import { apiPath } from '@/core/api/address';
import { apiFetch } from '@/core/api/client';
import { fetchRows } from '@/core/api/records';
import { useWrite } from '@/core/api/useWrite';

/** The server names these otherwise for jobs and for the public profile. */
export const EMPLOYMENT_DRIVER_TYPES = ['company', 'owner_operator', 'lease_operator'] as const;

export type EmploymentInput = {
  company: string;
  position: string | null;
  driver_type: (typeof EMPLOYMENT_DRIVER_TYPES)[number] | null;
  from_on: string;
  /** Null while the driver still works there. */
  to_on: string | null;
  reason_for_leaving: string | null;
};

export type Employment = EmploymentInput & {
  ulid: string;
  /** The server has confirmed it, and the driver can't delete it. */
  verified: boolean;
};

export const employmentKeys = { all: ['employments'] as const };

const EMPLOYMENTS = '/api/v1/personal/employments';

export const fetchEmployments = (signal?: AbortSignal) => fetchRows<Employment>(EMPLOYMENTS, { signal });

export const createEmployment = (json: EmploymentInput) => apiFetch(EMPLOYMENTS, { json });

export const deleteEmployment = async (ulid: string) => apiFetch(EMPLOYMENTS + apiPath`/${ulid}`, { method: 'DELETE' });

export const useEmployments = () =>
  useQuery({ queryKey: employmentKeys.all, queryFn: ({ signal }) => fetchEmployments(signal), staleTime: 30_000 });

export const useCreateEmployment = () => useWrite(createEmployment, employmentKeys.all);

export const useDeleteEmployment = () => useWrite(deleteEmployment, employmentKeys.all);
