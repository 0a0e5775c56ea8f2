import { isRecord } from '@/core/api/json';
import { prepareImageForUpload } from '@/media/prepare';
import { type ListingFile, uploadListingPhoto } from '../../sellerApi';
import { dropFile } from '../draft/draftFiles';

const UPLOAD_CONCURRENCY = 3;
const PHOTO_RETRIES = 1;

/** `done` counts the photos that are finished, the failed ones too. */
export type PhotoUploadProgress = { done: number; total: number; failed: number };

/** Called as a photo leaves. What it returns is called once that photo has arrived, with its id if the answer names one. */
export type TrackPhoto = (uri: string) => (id: number | null) => Promise<void>;

function idIn(answer: unknown): number | null {
  const id = isRecord(answer) && isRecord(answer.data) ? answer.data.id : null;
  return typeof id === 'number' ? id : null;
}

/** Gives the photo's id on the server. The retry sends the same compressed copy, which is deleted at the end. */
async function uploadOne(ulid: string, uri: string): Promise<number | null> {
  let copy: ListingFile | undefined;
  try {
    for (let retries = 0; ; retries += 1) {
      try {
        copy ??= await prepareImageForUpload({ uri });
        return idIn(await uploadListingPhoto(ulid, copy));
      } catch (failure) {
        if (retries === PHOTO_RETRIES) throw failure;
      }
    }
  } finally {
    void dropFile(copy?.uri ?? null);
  }
}

/** Sends the photos three at a time. A failure stops no other photo: the first one is thrown once all have been tried. */
export async function uploadListingPhotos(
  ulid: string,
  uris: readonly string[],
  onProgress?: (progress: PhotoUploadProgress) => void,
  track?: TrackPhoto,
): Promise<{ failed: 0 }> {
  const waiting = [...uris];
  const failures: unknown[] = [];
  let done = 0;
  let areIdsNamed = true;
  const report = () => onProgress?.({ done, total: uris.length, failed: failures.length });

  async function worker(isAlone: boolean) {
    while (waiting.length > 0 && (areIdsNamed || isAlone)) {
      const uri = waiting.shift();
      if (!uri) continue;
      try {
        const onArrival = track?.(uri);
        const id = await uploadOne(ulid, uri);
        if (id === null && track) areIdsNamed = false;
        await onArrival?.(id);
      } catch (failure) {
        failures.push(failure);
      }
      done += 1;
      report();
    }
  }

  report();
  await Promise.all(Array.from({ length: UPLOAD_CONCURRENCY }, () => worker(false)));
  // Photos whose answers name no id can only be told apart when they arrive one by one.
  await worker(true);
  if (failures.length > 0) throw failures[0];
  return { failed: 0 };
}
