/*
 * Holds the requests for saved calculations and their templates, one function for each. Reads of
 * lists go through `rowsAt`, and paths to a single record start from `pathOf`. Reads take an abort
 * signal, and the two writes that make a record from another take a repeat key from their caller.
 */
import { API_BASE_URL, apiPath } from '@/core/api/address';
import { apiFetch } from '@/core/api/client';
import { createRecord, fetchData, fetchListOrNone } from '@/core/api/records';
import type { Calculation, CalculationBody, CalculationTemplate, ConvertToActualBody, VarianceRow } from './records';

const CALCULATIONS = '/api/v1/personal/calculations';
/**
 * The functions that build a path from a ulid and send it are async, so an error thrown while
 * building the path reaches the caller as a rejected promise.
 */
const pathOf = (ulid: string) => apiPath`/api/v1/personal/calculations/${ulid}`;

/**
 * Unwraps the `data` field, so callers get the bare rows.
 */
const rowsAt = async <Row>(path: string, signal?: AbortSignal) =>
  (await fetchListOrNone<{ data: Row[] }>(path, { signal })).data;

export const fetchTemplates = (signal?: AbortSignal) =>
  rowsAt<CalculationTemplate>('/api/v1/personal/calculation-templates', signal);

export const fetchCalculations = (signal?: AbortSignal) => rowsAt<Calculation>(CALCULATIONS, signal);

export const fetchCalculation = async (ulid: string, signal?: AbortSignal) =>
  fetchData<Calculation>(pathOf(ulid), { signal });

export const fetchVariance = async (ulid: string, signal?: AbortSignal) =>
  rowsAt<VarianceRow>(`${pathOf(ulid)}/variance`, signal);

export const createCalculation = (body: CalculationBody) => fetchData<Calculation>(CALCULATIONS, { json: body });

export const duplicateCalculation = async (ulid: string, repeatKey: string) =>
  fetchData<Calculation>(`${pathOf(ulid)}/duplicate`, { method: 'POST', repeatKey });

export const convertToActual = async (ulid: string, body: ConvertToActualBody, repeatKey: string) =>
  createRecord<Calculation>(`${pathOf(ulid)}/convert-to-actual`, body, repeatKey);

export const deleteCalculation = async (ulid: string) => apiFetch(pathOf(ulid), { method: 'DELETE' });

/**
 * Carries the base address because the URL is handed to the PDF sharing and not to the request
 * helpers used above.
 */
export const calculationPdfUrl = (ulid: string): string => `${API_BASE_URL}${pathOf(ulid)}/export/pdf`;
