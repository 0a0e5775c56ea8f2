import { queryOptions, useQuery } from '@tanstack/react-query';
import { fetchLoadCheck, fetchPersonalCheck, fetchPersonalChecks } from './api';
import { rateconKeys } from './keys';

// A read without an id isn't held back: it fails like one of an unknown record, and nothing is sent.

export const personalChecksQuery = queryOptions({
  queryKey: rateconKeys.list,
  queryFn: ({ signal }) => fetchPersonalChecks(signal),
});

export const loadCheckQuery = (load: string, document: string) =>
  queryOptions({
    queryKey: rateconKeys.load(load, document),
    queryFn: ({ signal }) => fetchLoadCheck(load, document, signal),
  });

export const usePersonalChecks = () => useQuery(personalChecksQuery);

export const usePersonalCheck = (id: string) =>
  useQuery({ queryKey: rateconKeys.item(id), queryFn: ({ signal }) => fetchPersonalCheck(id, signal) });

export const useLoadCheck = (load: string, document: string) => useQuery(loadCheckQuery(load, document));
