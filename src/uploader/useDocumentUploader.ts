/*
 * Keeps the pages and files still to be uploaded in React state, next to the outbox ids of the
 * last upload, whose progress is worked out from the outbox on each render. upload hands what its
 * render holds to submit, then takes exactly that out of the state and remembers the new ids. The
 * lists are changed through updater functions, since they can change while an upload is being
 * prepared and the values of an older render would undo that.
 */
import { useRef, useState } from 'react';
import { showUnstored } from '@/core/session/showPhoneFull';
import { t } from '@/i18n/i18n';
import { ImageError } from '@/media/compressImage';
import type { DocumentType } from '@/media/documentTypes';
import type { PickedFile, PickedImage, UploaderFile } from '@/media/picked';
import { offlineQueue } from '@/outbox/offlineQueue';
import { useOfflineQueue } from '@/outbox/useOfflineQueue';
import { batchOf, phaseOf } from './batch';
import { entriesOf, movePage, type UploaderEntry, without } from './entries';
import { submit, type UploadTarget } from './submit';

/** What the uploader holds: the pages and files added so far, and how the last upload stands in the outbox. */
export function useDocumentUploader(
  initialType: DocumentType | null,
  target: Omit<UploadTarget, 'docType'>,
  lockedType: DocumentType | null = null,
) {
  const { items } = useOfflineQueue();
  const [chosenType, setDocType] = useState(initialType);
  const [draft, setDraft] = useState<PickedImage[]>([]);
  const [files, setFiles] = useState<UploaderFile[]>([]);
  const [isPreparing, setPreparing] = useState(false);
  const [batchIds, setBatchIds] = useState<string[]>([]);
  // A ref, because two taps within one render would both still see isPreparing as false.
  const isRunning = useRef(false);

  // A locked type wins, so setDocType has no effect on the result while there is one.
  const docType = lockedType ?? chosenType;
  const entries = entriesOf(docType, draft, files);
  const batch = batchOf(batchIds, items, offlineQueue.isOnline());

  const upload = async () => {
    if (isRunning.current || !docType || entries.length === 0) return;
    isRunning.current = true;
    setPreparing(true);
    const ids = await submitOrExplain(draft, files, { ...target, docType });
    // Null means the failure has been shown to the user: draft, files and batch stay as they were
    // for another try.
    if (ids) {
      // What was added in the meantime is still to be uploaded.
      setDraft((pages) => pages.filter((page) => !draft.includes(page)));
      // Compared by identity, so the same document picked once more in the meantime stays.
      setFiles((all) => all.filter((file) => !files.includes(file)));
      offlineQueue.letGo([...draft, ...files]);
      // Asks the queue itself, as items is from before the wait. With id 1 still in the outbox, a
      // new id 2 makes a batch of two; if 1 has gone, the count starts again with 2 alone.
      const isUnderWay = offlineQueue.getItems().some(({ id }) => batchIds.includes(id));
      setBatchIds(isUnderWay ? [...batchIds, ...ids] : ids);
    }
    // Reached after a failure too, because submitOrExplain returns null instead of throwing.
    setPreparing(false);
    isRunning.current = false;
  };

  return {
    docType,
    setDocType,
    draft,
    files,
    entries,
    fileCount: entries.length,
    batch,
    phase: phaseOf(isPreparing, batch),
    upload,
    addImages: (images: PickedImage[]) => setDraft((pages) => [...pages, ...images]),
    addFiles: (added: UploaderFile[]) => setFiles((all) => [...all, ...added]),
    /** Changes nothing when the page has gone in the meantime. */
    replacePage: (old: PickedImage, page: PickedImage) =>
      setDraft((pages) => pages.map((other) => (other === old ? page : other))),
    /** What was taken anew is kept in any case, at the end if the page has gone in the meantime. */
    retakePage: (old: PickedImage, [first = old, ...others]: PickedImage[]) =>
      setDraft((pages) => [
        ...pages.map((other) => (other === old ? first : other)),
        ...(pages.includes(old) ? [] : [first]),
        ...others,
      ]),
    removePage: (index: number) => setDraft((pages) => without(pages, index)),
    movePage: (from: number, to: number) => setDraft((pages) => movePage(pages, from, to)),
    removeEntry: (entry: UploaderEntry) => {
      // The scan row stands for all pages, so removing it empties the draft; the other rows carry
      // their place in their own list.
      if (entry.kind === 'scan') setDraft([]);
      else if (entry.kind === 'image') setDraft((pages) => without(pages, entry.index));
      else setFiles((all) => without(all, entry.index));
    },
    clearAll: () => {
      setDraft([]);
      setFiles([]);
    },
    /** What was refused waits under "Pending actions" for its driver to decide. */
    retryFailed: () => offlineQueue.retryAll(({ state }) => state !== 'refused'),
  };
}

export type DocumentUploaderState = ReturnType<typeof useDocumentUploader>;

async function submitOrExplain(pages: PickedImage[], files: PickedFile[], target: UploadTarget) {
  try {
    // The await keeps a rejection inside this try; a bare return would pass it on to upload.
    return await submit(pages, files, target);
  } catch (error) {
    // Only an error about a picture can name a file; anything else gets the general message.
    const name = error instanceof ImageError && error.fileName;
    const message = name ? t('upload.notSentImage', { name }) : t('upload.notSentBody');
    showUnstored(error, { title: t('upload.notSentTitle'), message });
    return null;
  }
}
