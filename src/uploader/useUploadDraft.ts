import { useCameraDraft } from '@/core/form/useCameraDraft';
import type { DocumentType } from '@/media/documentTypes';
import { imageFromFile } from '@/media/pick';
import { captureOf, type PickedImage } from '@/media/picked';
import type { UploaderFile } from './entries';
import type { UploadTarget } from './submit';
import type { DocumentUploaderState } from './useDocumentUploader';

type Draft = { docType: DocumentType | null; pages: PickedImage[]; files: UploaderFile[] };

export type WithCamera = ReturnType<typeof useCameraDraft>;

/** Brings back what had been added when the camera ended the app, once the uploader opens for the same purpose. */
export function useUploadDraft(uploader: DocumentUploaderState, target: Omit<UploadTarget, 'docType'>): WithCamera {
  const { docType, draft, files } = uploader;
  const form = ['upload', target.loadUlid, target.photoStage, target.stopSequence].join('|');
  return useCameraDraft<Draft>(form, { docType, pages: draft, files }, (kept, photos) => {
    if (kept.docType) uploader.setDocType(kept.docType);
    uploader.addImages([...kept.pages.map(restored), ...photos.map(imageFromFile)]);
    uploader.addFiles(kept.files);
  });
}

/** A stored page has lost the promise. */
const restored = ({ capture, ...page }: PickedImage): PickedImage =>
  capture?.known ? { ...page, capture: captureOf(Promise.resolve(capture.known)) } : page;
