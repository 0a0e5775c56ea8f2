import { registerFilesInUse } from '@/core/session/accountData';
import { onHandOver } from '@/core/session/ownWork';
import { createListeners } from '@/platform/listeners';
import { dropDraftFiles } from './draftFiles';
import {
  clearListingDraft,
  type DraftChanges,
  EMPTY_DRAFT,
  type ListingDraft,
  loadListingDraft,
  saveListingDraft,
} from './listingDraft';

export const AUTOSAVE_MS = 400;

const listeners = createListeners();
let held: ListingDraft | null = null;
let isUnsaved = false;
let timer: ReturnType<typeof setTimeout> | undefined;
let edition = 0;

function get(): ListingDraft {
  held ??= loadListingDraft() ?? EMPTY_DRAFT;
  return held;
}

function saveNow(): void {
  clearTimeout(timer);
  if (isUnsaved) isUnsaved = !saveListingDraft(get());
}

function beginEdition(draft: ListingDraft | null): void {
  clearTimeout(timer);
  held = draft;
  isUnsaved = false;
  edition += 1;
  listeners.notify();
}

/** The draft of the new listing. It lives outside the wizard, because a submit goes on after the wizard has closed. */
export const storedDraft = {
  get,
  saveNow,
  subscribe: listeners.subscribe,

  /** Counts the drafts that have ended, so that late work can tell that the draft is no longer its own. */
  edition: (): number => edition,

  /** Written once nothing has changed for a moment. */
  change(changes: DraftChanges): void {
    held = { ...get(), ...changes };
    isUnsaved = true;
    clearTimeout(timer);
    timer = setTimeout(saveNow, AUTOSAVE_MS);
    listeners.notify();
  },

  /** Writes what is waiting and lets go of it; what could not be written stays in memory. */
  close(): void {
    saveNow();
    if (!isUnsaved) held = null;
  },

  /** Ends the draft, with its files and a write that is still waiting. */
  discard(): Promise<void> {
    clearListingDraft();
    beginEdition(EMPTY_DRAFT);
    return dropDraftFiles();
  },
};

// The stored text doesn’t name the newest files yet while a change waits to be written.
registerFilesInUse('listing draft', () => [...get().photoUris, get().videoUri ?? '']);
// What is stored now is another seller’s draft.
onHandOver(() => beginEdition(null));
