import { useRef, useState } from 'react';
import { reasonFor, showFailedWrite } from '@/core/form/failures';
import { useTexts } from '@/i18n/i18n';
import { useDecide } from '../mutations';
import type { ApprovalDecision } from '../records';

type Target = Pick<ApprovalDecision, 'kind' | 'ulid'>;

const DOUBLE_TAP_MS = 400;

/** Approving, and declining with the note that the sheet collects. */
export function useDecisions() {
  const { t } = useTexts();
  const [declining, setDeclining] = useState<Target | null>(null);
  const [note, setNote] = useState('');
  const underWay = useRef(new Set<string>());
  const decidedAt = useRef(0);

  const { mutateAsync } = useDecide((failure, decision) => {
    // The card is back in its place, and the next tap on it is meant.
    decidedAt.current = 0;
    setNote((typed) => typed || (decision.note ?? ''));
    showFailedWrite('office.decisionFailed', failure, reasonFor(failure, t) ?? t('common.error'));
  });

  function send(decision: ApprovalDecision) {
    if (underWay.current.has(decision.ulid)) return;
    underWay.current.add(decision.ulid);
    decidedAt.current = Date.now();
    const end = () => underWay.current.delete(decision.ulid);
    mutateAsync(decision).then(end, end);
  }

  return {
    declining,
    setDeclining,
    note,
    setNote,
    approve(target: Target) {
      // The next card moves under the finger at once, and the second tap of a pair would approve that one too.
      if (Math.abs(Date.now() - decidedAt.current) >= DOUBLE_TAP_MS) send({ ...target, approve: true });
    },
    confirmDecline() {
      if (!declining) return;
      send({ ...declining, approve: false, note: note.trim() || null });
      setDeclining(null);
      setNote('');
    },
  };
}
