import { offlineQueue } from '@/outbox/offlineQueue';
import type { StopChecklistPatch } from '@/outbox/payloads';
import type { ChecklistTarget } from './checklist';
import { normalizeCode } from './normalizeCode';

/** Records trailer and seal of a stop: on the screens at once, and with the server as soon as it can be reached. */
export function submitChecklist(targets: readonly ChecklistTarget[], given: StopChecklistPatch): void {
  const payload = withCleanCodes(given);
  for (const target of targets) offlineQueue.enqueueStopChecklist({ ...target, payload });
}

/** An empty code clears the value at the server. */
const cleanCode = (code: string | null) => (code === null ? null : normalizeCode(code) || null);

const withCleanCodes = ({ trailer_number, seal_number, ...patch }: StopChecklistPatch): StopChecklistPatch => ({
  ...patch,
  ...(trailer_number !== undefined && { trailer_number: cleanCode(trailer_number) }),
  ...(seal_number !== undefined && { seal_number: cleanCode(seal_number) }),
});
