import { API_BASE_URL, apiPath, authHeaders } from '@/core/api/address';
import { parseJson } from '@/core/api/client';
import { ApiError, apiErrorFromResponse } from '@/core/api/errors';
import { useWrite } from '@/core/api/useWrite';
import type { PickedImage } from '@/media/picked';
import { type PreparedFile, prepareImageForUpload } from '@/media/prepare';
import { deleteFile } from '@/platform/files';
import { forgetPictures } from '@/platform/pictureSource';
import { startUpload, UploadError } from '@/platform/uploads';
import { equipmentKeys } from './keys';
import type { UnitType } from './records';

const { allTrucks, allTrailers } = equipmentKeys;

/** Where a unit's main photo lies; it opens with the headers of `protectedSource` only. */
export const unitPhotoUrl = (unitType: UnitType, ulid: string): string =>
  API_BASE_URL + apiPath`/api/v1/personal/${unitType === 'trailer' ? 'trailers' : 'trucks'}/${ulid}/photo`;

export async function uploadUnitPhoto(unitType: UnitType, ulid: string, file: PreparedFile): Promise<void> {
  const { result } = startUpload({
    url: unitPhotoUrl(unitType, ulid),
    headers: { Accept: 'application/json', ...authHeaders() },
    file: { field: 'file', ...file },
    fields: [],
  });
  const { status, body } = await result.catch((error: unknown) => {
    if (!(error instanceof UploadError)) throw error;
    throw new ApiError({ kind: 'network', status: 0, message: error.message });
  });
  if (status < 200 || status > 299) throw apiErrorFromResponse(status, parseJson(body));
  // The new photo lies at the old one's address.
  await forgetPictures();
}

type PickedPhoto = { unitType: UnitType; ulid: string; image: PickedImage };

export async function uploadPickedUnitPhoto({ unitType, ulid, image: { uri, fileName } }: PickedPhoto): Promise<void> {
  const file = await prepareImageForUpload({ uri, fileName });
  try {
    await uploadUnitPhoto(unitType, ulid, file);
  } finally {
    await deleteFile(file.uri);
  }
}

export const useUploadPickedUnitPhoto = () => useWrite(uploadPickedUnitPhoto, allTrucks, allTrailers);
