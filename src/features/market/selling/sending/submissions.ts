import { useSyncExternalStore } from 'react';
import { holdUnsavedWork } from '@/core/api/heldWork';
import { whenOver } from '@/core/api/signIn';
import { createListeners } from '@/platform/listeners';
import type { PhotoUploadProgress } from './photoUploader';

/** The submits that are running, by the ulid of their listing. They outlive the wizard that began them. */

export const NEW_LISTING = '';

export type Submission = { photos: PhotoUploadProgress | null };
export type ReportPhotos = (photos: PhotoUploadProgress) => void;

const running = new Map<string, Submission>();
const listeners = createListeners();

export const isSubmitting = (ulid: string): boolean => running.has(ulid);

export const useSubmission = (ulid: string): Submission | undefined =>
  useSyncExternalStore(listeners.subscribe, () => running.get(ulid));

/** Does nothing while another submit of this listing runs. */
export async function runSubmission(ulid: string, work: (report: ReportPhotos) => Promise<void>): Promise<void> {
  if (running.has(ulid)) return;
  const report = (photos: PhotoUploadProgress | null) => {
    running.set(ulid, { photos });
    listeners.notify();
  };
  const release = holdUnsavedWork();
  report(null);
  const submitting = work(report);
  await whenOver(submitting);
  release();
  running.delete(ulid);
  listeners.notify();
  return submitting;
}
