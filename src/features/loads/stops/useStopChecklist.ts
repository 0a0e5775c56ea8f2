import { useQueryClient } from '@tanstack/react-query';
import { offlineQueue } from '@/outbox/offlineQueue';
import type { StopChecklistPatch } from '@/outbox/payloads';
import { changeCachedLoads } from '../offline/cachedLoads';
import { changeStop } from '../offline/changes';
import type { ChecklistTarget } from './checklist';
import { normalizeCode } from './normalizeCode';

/** Records trailer and seal of a stop: on the screens at once, and with the server as soon as it can be reached. */
export function useStopChecklist() {
  const client = useQueryClient();
  const submit = (targets: readonly ChecklistTarget[], given: StopChecklistPatch): void => {
    const patch = withCleanCodes(given);
    changeCachedLoads(client, (load) => changeStop(load, targets, (stop) => ({ ...stop, ...patch })));
    for (const target of targets) offlineQueue.enqueueStopChecklist({ ...target, payload: patch });
  };
  return { submit };
}

/** An empty code clears the value at the server. */
const cleanCode = (code: string | null) => (code === null ? null : normalizeCode(code) || null);

const withCleanCodes = ({ trailer_number, seal_number, ...patch }: StopChecklistPatch): StopChecklistPatch => ({
  ...patch,
  ...(trailer_number !== undefined && { trailer_number: cleanCode(trailer_number) }),
  ...(seal_number !== undefined && { seal_number: cleanCode(seal_number) }),
});
