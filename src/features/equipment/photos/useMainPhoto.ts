/*
 * Finds the main photo in two layers: the stored one on the server and, before it, a picked file
 * in the query cache. The cache entry belongs to the unit, so every component that uses this hook
 * for it changes together. A press picks an image, asks if it must, shows the file and uploads it.
 */
import { skipToken, useQuery, useQueryClient } from '@tanstack/react-query';
import { protectedSource } from '@/core/api/address';
import { showFailedWrite } from '@/core/form/failures';
import { useTexts } from '@/i18n/i18n';
import { useOneAtATime } from '@/kit';
import type { PickedImage } from '@/media/picked';
import { useDocumentUpload } from '@/media/useDocumentUpload';
import { askDialog } from '@/platform/ui/dialogs';
import type { Unit, UnitType } from '../records';
import { type NewPhoto, newPhotoKey, sendPhoto, unitPhotoUrl, useUploadUnitPhoto } from './unitPhoto';

/** A unit's main photo and the way to another. A picked one shows everywhere at once, and goes if its upload fails. */
export function useMainPhoto(unitType: UnitType, { ulid, has_photo }: Unit, { asksFirst = false } = {}) {
  const { t } = useTexts();
  const client = useQueryClient();
  const { pickFromLibrary } = useDocumentUpload();
  const { mutateAsync: upload } = useUploadUnitPhoto(unitType, ulid);
  // Fetches nothing: with `skipToken` the query just follows what `setQueryData` writes under this
  // key.
  const picked = useQuery<NewPhoto | null>({ queryKey: newPhotoKey(ulid), queryFn: skipToken }).data ?? null;
  const stored = has_photo ? protectedSource(unitPhotoUrl(unitType, ulid)) : null;
  const source = picked ? { uri: picked.uri } : stored;
  const show = (photo: NewPhoto | null) => client.setQueryData(newPhotoKey(ulid), photo);

  const mayReplace = async () =>
    (await askDialog({
      title: t('equipment.photos.replaceTitle'),
      message: t('equipment.photos.replaceBody'),
      buttons: [{ text: t('common.cancel'), style: 'cancel' }, { text: t('equipment.photos.replaceCta') }],
    })) !== null;

  async function send(image: PickedImage) {
    show({ uri: image.uri, isSending: true });
    await sendPhoto(image, upload);
    show({ uri: image.uri, isSending: false });
  }

  async function pickAndSend() {
    const [image] = (await pickFromLibrary()).assets;
    // With no image picked, or no photo to lose, the question is skipped.
    if (image && (!asksFirst || !source || (await mayReplace()))) await send(image);
  }

  function takeBack(failure: unknown) {
    // `picked` still has its value from the render of the press, before `send` wrote to the cache.
    // Null brings the stored photo back; an earlier picked file returns as it was.
    show(picked);
    showFailedWrite('equipment.photos.failed', failure);
  }

  const isSending = picked?.isSending ?? false;
  // The flag comes from the cache, so an upload begun in the pager also blocks a press in the
  // photos tile.
  const replace = useOneAtATime(() => (isSending ? undefined : pickAndSend().catch(takeBack)));
  return { source, isSending, replace };
}
