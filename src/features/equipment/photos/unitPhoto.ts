import { useQueryClient } from '@tanstack/react-query';
import { API_BASE_URL, apiPath } from '@/core/api/address';
import { uploadFile } from '@/core/api/upload';
import { useWrite } from '@/core/api/useWrite';
import type { PickedImage } from '@/media/picked';
import type { PreparedFile } from '@/media/prepare';
import { sendPrepared } from '@/media/usePreparedFiles';
import { forgetPictures } from '@/platform/ui/pictureSource';
import { equipmentKeys } from '../keys';
import type { UnitType } from '../records';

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

/** Leaves out the size of the image, so that it is always made 2000 pixels wide, as every unit's photo is. */
export const sendPhoto = ({ uri, fileName }: PickedImage, send: (file: PreparedFile) => Promise<void>) =>
  sendPrepared({ uri, fileName }, send);

/** The lists are read again too: the unit page's pager draws from them. */
export const useUploadUnitPhoto = (unitType: UnitType, ulid: string) =>
  useWrite(
    (file: PreparedFile) => uploadUnitPhoto(unitType, ulid, file),
    unitType === 'trailer' ? allTrailers : allTrucks,
  );

/** A picture that is on screen doesn't notice a new photo at its address, so the picked file is shown in its place. */
export type NewPhoto = { uri: string; isSending: boolean };
export const newPhotoKey = (ulid: string) => ['new-unit-photo', ulid] as const;

type PickedPhoto = { unitType: UnitType; ulid: string; image: PickedImage };

export function useUploadPickedUnitPhoto() {
  const client = useQueryClient();
  const upload = async ({ unitType, ulid, image }: PickedPhoto) => {
    await sendPhoto(image, (file) => uploadUnitPhoto(unitType, ulid, file));
    client.setQueryData<NewPhoto>(newPhotoKey(ulid), { uri: image.uri, isSending: false });
  };
  return useWrite(upload, allTrucks, allTrailers);
}
