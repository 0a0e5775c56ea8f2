/*
 * Holds the requests of the office and driver screens: dashboard, approvals, receipts,
 * announcements and advances. Reads check or unwrap the answer before handing it on, so callers
 * get plain rows or complete records. Caching is left to the callers, who can pass a signal to
 * cancel a read.
 */
import { apiPath, protectedSource } from '@/core/api/address';
import { apiFetch } from '@/core/api/client';
import { fetchBare, fetchListOrNone, fetchRecordOrNone } from '@/core/api/records';
import type {
  AdvanceRequest,
  Announcement,
  AnnouncementDraft,
  AnnouncementScope,
  ApprovalKind,
  OfficeApprovals,
  OfficeDashboard,
} from './records';

const ADVANCES = '/api/v1/driver/advances';

/**
 * Takes the rows out of the data wrapper that these endpoints use.
 */
const rowsOrNone = async <Row>(path: string, signal?: AbortSignal): Promise<Row[]> =>
  (await fetchListOrNone<{ data: Row[] }>(path, { signal })).data;

/** An answer that isn't the dashboard must not look like an empty fleet. */
export const fetchOfficeDashboard = (signal?: AbortSignal) =>
  fetchBare<OfficeDashboard>('/api/v1/office/dashboard', (sent) => typeof sent.can_see_money === 'boolean', { signal });

export async function fetchApprovals(signal?: AbortSignal): Promise<OfficeApprovals> {
  // One of the two lists is enough to recognize the answer; an empty list passes too, since an
  // array is truthy.
  const hasLists = (sent: Partial<OfficeApprovals>) => sent.expenses || sent.advances;
  const answer = await fetchBare<Partial<OfficeApprovals>>('/api/v1/office/approvals', hasLists, { signal });
  // A missing list becomes an empty one, and anything but a literal true means that the user
  // cannot decide.
  return {
    can_decide: answer.can_decide === true,
    expenses: answer.expenses ?? [],
    advances: answer.advances ?? [],
  };
}

/**
 * Approving and rejecting share this request; the kind picks the path, so an expense goes to
 * "expenses" and an advance to "advances".
 */
export const decide = async (kind: ApprovalKind, ulid: string, approve: boolean, note: string | null = null) =>
  apiFetch<unknown>(apiPath`/api/v1/office/${kind === 'expense' ? 'expenses' : 'advances'}/${ulid}/decision`, {
    method: 'POST',
    json: { approve, note },
  });

export const receiptSource = (ulid: string) => protectedSource(apiPath`/api/v1/office/expenses/${ulid}/receipt`);

/**
 * The scope is part of the path: "driver" reads what was received, "office" what was sent.
 */
export const fetchAnnouncements = (scope: AnnouncementScope, signal?: AbortSignal) =>
  rowsOrNone<Announcement>(apiPath`/api/v1/${scope}/announcements`, signal);

/** Answers with the number of drivers who were notified, where the server tells it. */
export const sendAnnouncement = (draft: AnnouncementDraft) =>
  fetchRecordOrNone<{ recipients?: number }>('/api/v1/office/announcements', { method: 'POST', json: draft });

export const fetchMyAdvances = (signal?: AbortSignal) => rowsOrNone<AdvanceRequest>(ADVANCES, signal);

/**
 * Posts to the same path that the list of advances is read from; the amount is in cents.
 */
export const requestAdvance = (amount_cents: number, reason: string | null) =>
  apiFetch<unknown>(ADVANCES, { method: 'POST', json: { amount_cents, reason } });
