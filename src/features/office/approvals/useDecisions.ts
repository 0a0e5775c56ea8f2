import { type RefObject, useLayoutEffect, useRef, useState } from 'react';
import { failureText, showFailedWrite } from '@/core/form/failures';
import { useUnsavedWork } from '@/core/form/unsavedWork';
import { useTexts } from '@/i18n/i18n';
import { dotted, formatCents, useSecondTap } from '@/kit';
import { useDecide } from '../mutations';
import type { ApprovalDecision, ApprovalKind } from '../records';

/** What a driver has asked for. */
export type ApprovalRequest = { kind: ApprovalKind; ulid: string; driver: string | null; amount_cents: number };

const MOVED_MS = 500;

/** "Dana Rivers · $50.00" */
export const requestText = ({ driver, amount_cents }: ApprovalRequest, language: string): string =>
  dotted(driver ?? '—', formatCents(amount_cents, 'USD', language));

/** Approving, and declining with the reason that the sheet collects, for the requests that are still `waiting`. */
export function useDecisions(waiting: { ulid: string }[]) {
  const { t, language } = useTexts();
  // The request stays while its sheet slides out.
  const [sheet, setSheet] = useState<{ request?: ApprovalRequest; isOpen: boolean }>({ isOpen: false });
  /** By request: what was typed for one driver must not reach another. */
  const [notes, setNotes] = useState<Record<string, string>>({});
  const underWay = useRef(new Set<string>());
  const tap = useSecondTap();
  const isMoved = useMoved(waiting, underWay);
  const { request } = sheet;
  const note = (request && notes[request.ulid]) ?? '';
  const close = () => setSheet((current) => ({ ...current, isOpen: false }));

  const { mutateAsync, isPending } = useDecide();
  // Also while the server has yet to answer: after a failure the reason is there again.
  useUnsavedWork(sheet.isOpen || isPending || waiting.some(({ ulid }) => notes[ulid]));

  function send(wanted: ApprovalRequest, decision: Pick<ApprovalDecision, 'approve' | 'note'>) {
    const { kind, ulid } = wanted;
    if (underWay.current.has(ulid)) return;
    underWay.current.add(ulid);
    tap.began();
    void mutateAsync({ kind, ulid, ...decision })
      .catch((failure: unknown) => {
        tap.failed();
        // Another driver's request may stand in its place by now.
        showFailedWrite('office.decisionFailed', failure, failureText(failure, t), requestText(wanted, language));
      })
      .finally(() => underWay.current.delete(ulid));
  }

  return {
    approve(wanted: ApprovalRequest) {
      if (!tap.isSecond() && !isMoved()) send(wanted, { approve: true });
    },
    decline: (wanted: ApprovalRequest) => setSheet({ request: wanted, isOpen: true }),
    /** For the `DeclineSheet`. */
    declining: {
      ...sheet,
      note,
      onNote: (text: string) => request && setNotes((all) => ({ ...all, [request.ulid]: text })),
      onClose: close,
      onConfirm() {
        if (!request || !sheet.isOpen) return;
        send(request, { approve: false, note: note.trim() || null });
        close();
      },
    },
  };
}

/** Whether a request that was decided elsewhere has just left the list: the next one lies under the thumb, unread. */
function useMoved(waiting: { ulid: string }[], own: RefObject<Set<string>>) {
  const before = useRef(waiting);
  const movedAt = useRef(0);
  useLayoutEffect(() => {
    const hasLeft = ({ ulid }: { ulid: string }) =>
      !own.current.has(ulid) && !waiting.some((other) => other.ulid === ulid);
    if (before.current.some(hasLeft)) movedAt.current = Date.now();
    before.current = waiting;
  });
  return () => Math.abs(Date.now() - movedAt.current) < MOVED_MS;
}

export type Declining = ReturnType<typeof useDecisions>['declining'];
