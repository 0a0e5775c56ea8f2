import { useSyncExternalStore } from 'react';
import { registerFilesInUse } from '@/core/session/accountData';
import { onHandOver } from '@/core/session/ownWork';
import { signedIn } from '@/outbox/signedIn';
import { deleteFile } from '@/platform/files/files';
import { createListeners } from '@/platform/listeners';
import { readKept } from '@/platform/storage/kept';
import { kv } from '@/platform/storage/kv';
import { type AccidentDraft, NEW_DRAFT } from './records';

const KEY = 'tarvelo.accident_draft';

let draft: AccidentDraft | null = null;
const listeners = createListeners();

function set(next: AccidentDraft) {
  try {
    if (next.begun === null) kv.remove(KEY);
    else kv.set(KEY, JSON.stringify(next));
  } catch {
    // On a full phone the report lives on in memory.
  }
  draft = next;
  listeners.notify();
}

function read(): AccidentDraft {
  const kept = { ...NEW_DRAFT, ...readKept<AccidentDraft>(KEY) };
  return { ...kept, waiting: kept.waiting.map((report) => ({ ...NEW_DRAFT, ...report })) };
}

const filesOf = ({ photos, unprepared }: AccidentDraft) => [...photos, ...unprepared].map(({ uri }) => uri);

/**
 * The one report that is being entered. Every entry is on disk when the call returns: the camera can end the app, and
 * so can an empty battery.
 */
export const accidentDraft = {
  get(): AccidentDraft {
    draft ??= read();
    return draft;
  },

  reread(): void {
    draft = null;
    listeners.notify();
  },

  change(changes: Partial<AccidentDraft>): void {
    const current = accidentDraft.get();
    const company = current.begun === null && signedIn.get()?.company;
    const begun = current.begun ?? new Date().toISOString();
    set({ ...current, ...(company && { company }), ...changes, begun });
  },

  /** A refused report is the one to go on with, unless another has been begun: then it comes after that. */
  takeBack(refused: AccidentDraft): void {
    const current = accidentDraft.get();
    // Where the app stopped before the outbox had let go of it, the report is refused a second time.
    if ([current, ...current.waiting].some(({ begun }) => begun === refused.begun)) return;
    set(current.begun === null ? refused : { ...current, waiting: [...current.waiting, refused] });
  },

  /** What the driver has told already needn't be typed again in a report that has yet to be begun. */
  suggest(description: string): void {
    const current = accidentDraft.get();
    if (current.begun === null) set({ ...current, description });
  },

  /** The next refused report, if any, takes this one's place. The photos stay: a sent report's are the outbox's. */
  release(): void {
    const [next = NEW_DRAFT, ...waiting] = accidentDraft.get().waiting;
    set({ ...next, waiting });
  },

  async discard(): Promise<void> {
    const files = filesOf(accidentDraft.get());
    accidentDraft.release();
    await Promise.all(files.map(deleteFile));
  },

  /** Of every report that is on the phone. */
  photoUris(): string[] {
    const current = accidentDraft.get();
    return [current, ...current.waiting].flatMap(filesOf);
  },
};

export const useAccidentDraft = (): AccidentDraft => useSyncExternalStore(listeners.subscribe, accidentDraft.get);

registerFilesInUse('accident draft', accidentDraft.photoUris);
onHandOver(accidentDraft.reread);
