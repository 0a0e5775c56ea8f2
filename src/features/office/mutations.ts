import { type QueryKey, useMutation, useQueryClient } from '@tanstack/react-query';
import { refreshRecords } from '@/core/api/refreshRecords';
import { removeRow } from '@/core/api/rowEdits';
import { useRowChange } from '@/core/api/useRowChange';
import { decide, requestAdvance, sendAnnouncement } from './api';
import { officeKeys } from './keys';
import type { ApprovalDecision } from './records';

/** The card leaves the queue at once, and is back in its place when the decision fails. */
export const useDecide = (onError: (error: Error, decision: ApprovalDecision) => void) =>
  useRowChange({
    send: ({ kind, ulid, approve, note }: ApprovalDecision) => decide(kind, ulid, approve, note),
    atOnce: ({ ulid }) => removeRow([officeKeys.approvals], ulid),
    refresh: () => [officeKeys.all],
    onError,
  });

/** Reads the list again after a failure too: only the answer may have been lost, and the user must not send it twice. */
function useAddToList<Given, Answer>(send: (given: Given) => Promise<Answer>, queryKey: QueryKey) {
  const client = useQueryClient();
  return useMutation({
    mutationFn: (given: Given) => send(given),
    onSettled: () => void refreshRecords(client, queryKey),
  });
}

export const useSendAnnouncement = () => useAddToList(sendAnnouncement, officeKeys.announcements('office'));

export const useRequestAdvance = () =>
  useAddToList(
    ({ amountCents, reason }: { amountCents: number; reason: string | null }) => requestAdvance(amountCents, reason),
    officeKeys.advances,
  );
