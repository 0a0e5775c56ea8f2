import { useSyncExternalStore } from 'react';
import { deleteFile } from '@/platform/files';
import { kv } from '@/platform/kv';
import { type AccidentDraft, NEW_DRAFT } from './records';

const KEY = 'tarvelo.accident_draft';

let draft: AccidentDraft | null = null;
const listeners = new Set<() => void>();

function set(next: AccidentDraft) {
  draft = next;
  for (const listener of [...listeners]) listener();
}

function read(): AccidentDraft {
  try {
    return { ...NEW_DRAFT, ...JSON.parse(kv.get(KEY) || '{}') };
  } catch {
    return NEW_DRAFT;
  }
}

/**
 * The one report that is being entered. Every entry is on disk when the call returns: the camera can end the app, and
 * so can an empty battery.
 */
export const accidentDraft = {
  get(): AccidentDraft {
    draft ??= read();
    return draft;
  },

  change(changes: Partial<AccidentDraft>): void {
    const current = accidentDraft.get();
    const next = { ...current, ...changes, begun: current.begun ?? new Date().toISOString() };
    try {
      kv.set(KEY, JSON.stringify(next));
    } catch {
      // On a full phone the report lives on in memory.
    }
    set(next);
  },

  /** Makes sure that there is a report; gives what tells it from the next one. */
  begin(): string {
    if (accidentDraft.get().begun === null) accidentDraft.change({});
    return accidentDraft.get().begun ?? '';
  },

  /** The photos stay: the outbox has them now. */
  release(): void {
    kv.remove(KEY);
    set(NEW_DRAFT);
  },

  async discard(): Promise<void> {
    const { photos } = accidentDraft.get();
    accidentDraft.release();
    await Promise.all(photos.map(({ uri }) => deleteFile(uri)));
  },
};

function subscribe(listener: () => void) {
  listeners.add(listener);
  return () => listeners.delete(listener);
}

export const useAccidentDraft = (): AccidentDraft => useSyncExternalStore(subscribe, accidentDraft.get);
