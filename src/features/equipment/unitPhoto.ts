/*
 * Builds the address of a unit's photo and uploads a new one to it. A picked image is first
 * prepared as a file, then sent, and the prepared file is deleted at the end. The hook wraps this
 * in a write that is given the keys of both trucks and trailers, since either kind may have
 * changed.
 */
import { API_BASE_URL, apiPath } from '@/core/api/address';
import { uploadFile } from '@/core/api/upload';
import { useWrite } from '@/core/api/useWrite';
import type { PickedImage } from '@/media/picked';
import { type PreparedFile, prepareImageForUpload } from '@/media/prepare';
import { deleteFile } from '@/platform/files/files';
import { forgetPictures } from '@/platform/ui/pictureSource';
import { equipmentKeys } from './keys';
import type { UnitType } from './records';

const { allTrucks, allTrailers } = equipmentKeys;

const photoPath = (unitType: UnitType, ulid: string) =>
  apiPath`/api/v1/personal/${unitType === 'trailer' ? 'trailers' : 'trucks'}/${ulid}/photo`;

/** Where a unit's main photo lies; it opens with the headers of `protectedSource` only. */
export const unitPhotoUrl = (unitType: UnitType, ulid: string): string => API_BASE_URL + photoPath(unitType, ulid);

export async function uploadUnitPhoto(unitType: UnitType, ulid: string, file: PreparedFile): Promise<void> {
  await uploadFile(photoPath(unitType, ulid), { file: { field: 'file', ...file }, fields: [] });
  // The new photo lies at the old one's address.
  await forgetPictures();
}

type PickedPhoto = { unitType: UnitType; ulid: string; image: PickedImage };

export async function uploadPickedUnitPhoto({ unitType, ulid, image: { uri, fileName } }: PickedPhoto): Promise<void> {
  // Stands before the try: if preparing fails, there is no file to delete yet.
  const file = await prepareImageForUpload({ uri, fileName });
  try {
    await uploadUnitPhoto(unitType, ulid, file);
  } finally {
    // Runs after a failed upload too, so the prepared copy doesn't stay on the phone; the upload's
    // error still reaches the caller.
    await deleteFile(file.uri);
  }
}

export const useUploadPickedUnitPhoto = () => useWrite(uploadPickedUnitPhoto, allTrucks, allTrailers);
