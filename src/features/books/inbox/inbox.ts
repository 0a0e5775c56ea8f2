/*
 * Holds the requests, the cache keys and the status rules of the statement inbox. The list and a
 * single e-mail are cached apart but share one type, so the fields that only one of them brings
 * are optional. Statuses are plain strings, and the rules at the end also give an answer for one
 * they don't know.
 */
import { useQuery } from '@tanstack/react-query';
import { apiPath } from '@/core/api/address';
import { apiFetch } from '@/core/api/client';
import { fetchData, fetchList, holding, wholeRecord } from '@/core/api/records';
import type { BadgeTone } from '@/kit';
import type { StatementDraft } from '../statements/records';

/** An e-mail that was forwarded to the user's statement address. */
export type InboxEmail = {
  id: string | number;
  status: string;
  subject: string | null;
  from: string;
  forwarding_code?: string | null;
  // In the list:
  carrier_name?: string | null;
  period_end?: string | null;
  net_cents?: number | null;
  received_at?: string;
  is_duplicate?: boolean;
  // When it is read by itself:
  attachments?: string[];
  draft?: StatementDraft | null;
  duplicate_of?: unknown;
  forwarding_link?: string | null;
};

export type StatementInbox = { address: string; needs_action?: number; data: InboxEmail[] };

const PATH = '/api/v1/personal/inbox';

export const inboxKeys = {
  list: ['personal', 'inbox'] as const,
  // Begins with the key of the list, so a TanStack Query filter on `list` matches the single
  // e-mails too, unless it asks for an exact match.
  item: (id: string) => ['personal', 'inbox', id] as const,
};

export const fetchInbox = (signal?: AbortSignal) => fetchList<StatementInbox>(PATH, { signal });

export const fetchInboxEmail = async (id: string, signal?: AbortSignal) =>
  wholeRecord<InboxEmail>(await fetchData(PATH + apiPath`/${id}`, { signal }), holding('status'));

export const dismissInboxEmail = (id: string) => apiFetch(PATH + apiPath`/${id}/dismiss`, { method: 'POST' });

export const rotateInboxAddress = () => apiFetch(`${PATH}/address`, { method: 'POST' });

/**
 * A caller can hold the read back with `false`.
 */
export const useStatementInbox = (enabled = true) =>
  useQuery({ queryKey: inboxKeys.list, queryFn: ({ signal }) => fetchInbox(signal), enabled });

/** Reads nothing while the id is empty. */
export const useInboxEmail = (id: string) =>
  useQuery({ queryKey: inboxKeys.item(id), queryFn: ({ signal }) => fetchInboxEmail(id, signal), enabled: id !== '' });

/**
 * More than `ready` opens the form: `EmailCard` has hints for e-mails without a recognized draft.
 * An unknown status gives false.
 */
export const inboxOpensStatement = (status: string): boolean =>
  ['ready', 'not_statement', 'quota_exceeded', 'unavailable', 'failed'].includes(status);

export const statementFormOf = ({ id }: InboxEmail) =>
  ({ pathname: '/personal/statement-new', params: { inbox: id } }) as const;

const TONES: Record<string, BadgeTone> = {
  processing: 'neutral',
  ready: 'info',
  confirmed: 'success',
  forwarding_confirmation: 'info',
};

/**
 * A status outside the table, such as `failed`, stands out as a warning.
 */
export const inboxStatusTone = (status: string): BadgeTone => TONES[status] ?? 'warning';
