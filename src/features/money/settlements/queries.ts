import { useMutation, useQuery } from '@tanstack/react-query';
import { emailSettlement, fetchSettlement, fetchSettlements, fetchTaxSummary } from './api';

export const statementsKeys = {
  all: ['settlements'] as const,
  year: (year?: number) => ['settlements', 'year', year ?? 'latest'] as const,
  detail: (ulid: string) => ['settlements', 'detail', ulid] as const,
  tax: (year?: number) => ['settlements', '1099', year ?? 'latest'] as const,
};

export const useSettlements = (year?: number) =>
  useQuery({
    queryKey: statementsKeys.year(year),
    queryFn: ({ signal }) => fetchSettlements(year, signal),
    staleTime: 60_000,
  });

export const useSettlement = (ulid: string) =>
  useQuery({
    queryKey: statementsKeys.detail(ulid),
    queryFn: ({ signal }) => fetchSettlement(ulid, signal),
    staleTime: 60_000,
    enabled: ulid !== '',
  });

export const useTaxSummary = (year?: number) =>
  useQuery({
    queryKey: statementsKeys.tax(year),
    queryFn: ({ signal }) => fetchTaxSummary(year, signal),
    staleTime: 300_000,
  });

export const useEmailSettlement = (ulid: string) => useMutation({ mutationFn: () => emailSettlement(ulid) });
