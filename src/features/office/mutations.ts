/*
 * Ties the office's writes to the cached reads they change, so that callers need not refresh
 * anything themselves.
 */
import { removeRow } from '@/core/api/rowEdits';
import { useRowChange } from '@/core/api/useRowChange';
import { useWrite } from '@/core/api/useWrite';
import { decide, requestAdvance, sendAnnouncement } from './api';
import { officeKeys } from './keys';
import type { ApprovalDecision } from './records';

/** The card leaves the queue at once, and is back in its place when the decision fails. */
export const useDecide = () =>
  useRowChange({
    send: ({ kind, ulid, approve, note }: ApprovalDecision) => decide(kind, ulid, approve, note),
    // The ulid is enough to find the row, whichever kind it is.
    atOnce: ({ ulid }) => removeRow([officeKeys.approvals], ulid),
    // Everything of the office is read again, since a decision also changes what the dashboard
    // counts.
    refresh: () => [officeKeys.all],
  });

export const useSendAnnouncement = () => useWrite(sendAnnouncement, officeKeys.announcements('office'));

export const useRequestAdvance = () =>
  useWrite(
    ({ amountCents, reason }: { amountCents: number; reason: string | null }) => requestAdvance(amountCents, reason),
    officeKeys.advances,
  );
