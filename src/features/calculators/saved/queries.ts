/*
 * Connects the requests for calculations to the query cache. Reads are stored under
 * `calculationKeys`, and each write is given the list's key as the one it affects. Components use
 * these hooks and don't call the requests themselves.
 */
import { useQuery } from '@tanstack/react-query';
import { useWrite } from '@/core/api/useWrite';
import { useRecordWriter } from '@/core/form/useRecordWriter';
import {
  convertToActual,
  createCalculation,
  deleteCalculation,
  duplicateCalculation,
  fetchCalculation,
  fetchCalculations,
  fetchTemplates,
  fetchVariance,
} from './api';
import type { ConvertToActualBody } from './records';

/**
 * Each key below begins with this part, so in TanStack Query a match on it reaches the whole
 * group.
 */
const all = ['calculations'] as const;

export const calculationKeys = {
  all,
  templates: [...all, 'templates'] as const,
  list: [...all, 'list'] as const,
  // The ulid is part of the key, so two calculations don't share an entry.
  one: (ulid: string) => [...all, 'one', ulid] as const,
  variance: (ulid: string) => [...all, 'variance', ulid] as const,
};

/**
 * Templates count as fresh for 300_000 ms, which is five minutes; the list does for 30 seconds.
 */
export const useCalculationTemplates = () =>
  useQuery({
    queryKey: calculationKeys.templates,
    // TanStack Query supplies the signal and aborts it when the read is cancelled.
    queryFn: ({ signal }) => fetchTemplates(signal),
    staleTime: 300_000,
  });

export const useCalculations = () =>
  useQuery({ queryKey: calculationKeys.list, queryFn: ({ signal }) => fetchCalculations(signal), staleTime: 30_000 });

/**
 * An empty ulid names no record, so the read waits until there is one.
 */
export const useCalculation = (ulid: string) =>
  useQuery({
    queryKey: calculationKeys.one(ulid),
    queryFn: ({ signal }) => fetchCalculation(ulid, signal),
    enabled: ulid !== '',
  });

/**
 * The caller's flag is combined with the ulid check, so either can hold the read back.
 */
export const useVariance = (ulid: string, enabled: boolean) =>
  useQuery({
    queryKey: calculationKeys.variance(ulid),
    queryFn: ({ signal }) => fetchVariance(ulid, signal),
    enabled: enabled && ulid !== '',
  });

// A saved calculation never changes, so a write touches only the list.
export const useDuplicateCalculation = () =>
  useRecordWriter(null, { create: duplicateCalculation }, calculationKeys.list);
export const useDeleteCalculation = () => useWrite(deleteCalculation, calculationKeys.list);
/** A lost answer may hide an actual that was made. It can't be changed, so the one of a corrected form replaces it. */
export const useConvertToActual = () =>
  useRecordWriter(
    null,
    {
      // The ulid and the body travel as one object because the record is passed as a single
      // argument, with the repeat key second.
      create: ({ ulid, body }: { ulid: string; body: ConvertToActualBody }, repeatKey) =>
        convertToActual(ulid, body, repeatKey),
      remove: deleteCalculation,
    },
    calculationKeys.list,
  );

/** No screen shows it yet. */
export const useCreateCalculation = () => useWrite(createCalculation, calculationKeys.list);
