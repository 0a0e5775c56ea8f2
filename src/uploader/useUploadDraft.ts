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
  return useCameraDraft<Draft>(form, { docType, pages: draft, files }, (kept, photos) => {
    if (kept.docType) uploader.setDocType(kept.docType);
    uploader.addImages([...kept.pages.map(restored), ...photos.map(imageFromFile)]);
    uploader.addFiles(kept.files);
  });
}

/** The promise of where a page was taken can't be stored, so it is made again from what it gave. */
const restored = ({ capture, ...page }: PickedImage): PickedImage =>
  capture?.known ? { ...page, capture: captureOf(Promise.resolve(capture.known)) } : page;
