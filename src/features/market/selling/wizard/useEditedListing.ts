import { useQueryClient } from '@tanstack/react-query';
import { useEffect, useState } from 'react';
import { inTurn } from '@/core/api/turns';
import { useUnsavedWork } from '@/core/form/unsavedWork';
import { useWhileMounted } from '@/core/form/useWhileMounted';
import { useCloseScreen } from '@/core/screen/useCloseScreen';
import { useLeaving } from '@/core/screen/useLeaving';
import { sendPrepared } from '@/media/usePreparedFiles';
import { marketKeys } from '../../keys';
import { photosInOrder } from '../../photoOrder';
import { deleteListingVideo, submitMyListing } from '../../sellerApi';
import { useListingPhotoMutations, useUpdateMyListing } from '../../sellerQueries';
import type { ListingInput, MyListing } from '../../sellerRecords';
import { dropFile } from '../draft/draftFiles';
import { draftFromListing } from '../draft/draftRecords';
import { moved } from '../draft/draftRules';
import { type DraftChanges, NO_VIDEO } from '../draft/listingDraft';
import { pushVideo } from '../sending/pushVideo';
import { runSubmission, useSubmission } from '../sending/submissions';
import type { PickedPhoto, WizardSubject } from './subject';

/** A listing that the server has: its photos change there at once, its fields and a new video at Save. */
export function useEditedListing(listing: MyListing): WizardSubject {
  const { ulid, status } = listing;
  const client = useQueryClient();
  const update = useUpdateMyListing(ulid);
  const { upload, remove, sort } = useListingPhotoMutations(ulid);
  const leave = useWhileMounted(useCloseScreen());
  const [opened] = useState(() => draftFromListing(listing));
  const [draft, setDraft] = useState(opened);
  const patch = (changes: DraftChanges) => setDraft((current) => ({ ...current, ...changes }));
  const photos = photosInOrder(listing);
  useUnsavedWork(draft !== opened);

  // One after the other: a review must not begin without the photos that are still on their way.
  const turn = `listing ${ulid}`;

  // A picked video is given up when it leaves the draft or the wizard closes, but not under a running Save.
  const { videoUri } = draft;
  const letGo = useLeaving(videoUri ? 1 : 0, false);
  useEffect(() => () => void inTurn(turn, () => dropFile(videoUri), { outlivesSignIn: true }), [turn, videoUri]);

  /** The next change of the photos must start from what this one has made of them. */
  const reloaded = () => client.invalidateQueries({ queryKey: marketKeys.myListing(ulid) }, { cancelRefetch: false });

  async function uploadAll(picked: PickedPhoto[]) {
    try {
      for (const { uri, fileName } of picked) await sendPrepared({ uri, fileName }, upload.mutateAsync);
    } finally {
      await reloaded();
    }
  }

  async function save(input: ListingInput) {
    await update.mutateAsync(input);
    await pushVideo(ulid, draft);
    patch(NO_VIDEO);
    letGo();
    if (status === 'draft' || status === 'rejected') await submitMyListing(ulid);
    leave();
  }

  function refresh() {
    for (const queryKey of [marketKeys.myListings, marketKeys.detail(ulid)])
      void client.invalidateQueries({ queryKey });
  }

  return {
    isEdit: true,
    draft,
    opened,
    patch,
    photos: photos.map(({ id, url }) => ({ key: String(id), uri: url ?? '', id })),
    addPhotos: (picked) => inTurn(turn, () => uploadAll(picked)),
    async removePhoto(position) {
      const photo = photos[position];
      if (photo) await remove.mutateAsync(photo.id).then(reloaded);
    },
    async movePhoto(position, step) {
      const order = moved(photos, position, step)?.map(({ id }) => id ?? 0);
      if (order) await sort.mutateAsync(order).then(reloaded);
    },
    video: draft.videoUrl ?? videoUri ?? (listing.video ? (listing.video.url ?? '') : null),
    setVideoFile: async (uri, videoDurationSeconds) => patch({ videoUri: uri, videoUrl: null, videoDurationSeconds }),
    async clearVideo() {
      patch(NO_VIDEO);
      if (listing.video) await deleteListingVideo(ulid).then(reloaded);
    },
    submission: useSubmission(ulid),
    submitAll: (input) => runSubmission(ulid, () => inTurn(turn, () => save(input)).finally(refresh)),
  };
}
