import { useEffect, useEffectEvent } from 'react';
import { updateAskingDraft } from '@/core/form/recoveredPhotos';
import { useCameraDraft } from '@/core/form/useCameraDraft';
import type { DocumentType } from '@/media/documentTypes';
import { imageFromFile } from '@/media/pick';
import { captureOf, type PickedImage, type UploaderFile } from '@/media/picked';
import type { UploadTarget } from './submit';
import type { DocumentUploaderState } from './useDocumentUploader';

type Draft = { docType: DocumentType | null; pages: PickedImage[]; files: UploaderFile[] };

export type WithCamera = ReturnType<typeof useCameraDraft>;

/** What the uploader was opened for. */
type Purpose = Omit<UploadTarget, 'docType'> & {
  lockedType?: DocumentType | null;
  suggestedType?: DocumentType | null;
};

/** Brings back what had been added when the camera ended the app, once the uploader opens for the same purpose. */
export function useUploadDraft(uploader: DocumentUploaderState, purpose: Purpose): WithCamera {
  const { loadUlid, lockedType, suggestedType, title, photoStage, stopSequence } = purpose;
  const { docType, draft, files } = uploader;
  const form = ['upload', loadUlid, lockedType, suggestedType, title, photoStage, stopSequence].join('|');
  const held: Draft = { docType, pages: draft, files };
  const storeAgain = useEffectEvent(() => updateAskingDraft({ form, draft: held }));
  useEffect(() => {
    let isHeld = true;
    // The place of one page may be found while the camera is open for the next.
    for (const { capture } of draft) void capture?.ready.then(() => isHeld && storeAgain());
    return () => {
      isHeld = false;
    };
  }, [draft]);
  return useCameraDraft(form, held, (kept, photos) => {
    if (kept.docType) uploader.setDocType(kept.docType);
    uploader.addImages([...kept.pages.map(restored), ...photos.map(imageFromFile)]);
    uploader.addFiles(kept.files);
  });
}

/** What was known of a page's place when the app ended. It isn't looked for again: by now the truck is elsewhere. */
const restored = ({ capture, ...page }: PickedImage): PickedImage =>
  capture?.known ? { ...page, capture: captureOf(capture.known) } : page;
