/*
 * Backs the wizard with the draft stored on the phone. Changes go to the store, which lives
 * outside React, and come back through its subscription; files are copied or dropped alongside.
 * Submitting runs under one key for new listings, so it outlives the screen and a reopened wizard
 * finds it again.
 */
import { useQueryClient } from '@tanstack/react-query';
import { useEffect, useSyncExternalStore } from 'react';
import { useWhileMounted } from '@/core/form/useWhileMounted';
import { useRouter } from '@/core/screen/useRouter';
import { useTexts } from '@/i18n/i18n';
import { showDialog } from '@/platform/ui/dialogs';
import { marketKeys } from '../../keys';
import { useCreateMyListing } from '../../sellerQueries';
import { dropFile, keepPhoto, keepVideo } from '../draft/draftFiles';
import { MAX_LISTING_PHOTOS, moved } from '../draft/draftRules';
import { type DraftChanges, NO_VIDEO } from '../draft/listingDraft';
import { storedDraft } from '../draft/storedDraft';
import { discardIfStale, publishDraft } from '../sending/publishDraft';
import { NEW_LISTING, runSubmission, useSubmission } from '../sending/submissions';
import type { WizardSubject } from './subject';

/** The stored draft must never name a file that is gone, nor miss one that was kept. */
function changeFiles(changes: DraftChanges) {
  storedDraft.change(changes);
  storedDraft.saveNow();
}

const media = {
  async addPhotos(picked) {
    for (const { uri } of picked) {
      const kept = await keepPhoto(uri);
      // The draft is read again after each wait, so a change made while the file was being kept is
      // not overwritten.
      changeFiles({ photoUris: [...storedDraft.get().photoUris, kept].slice(0, MAX_LISTING_PHOTOS) });
    }
  },
  async removePhoto(position) {
    const { photoUris } = storedDraft.get();
    // The name leaves the saved draft before the file goes. The other way round, an interruption
    // between the two would leave the draft naming a missing file.
    changeFiles({ photoUris: photoUris.filter((_, index) => index !== position) });
    await dropFile(photoUris[position] ?? null);
  },
  async movePhoto(position, step) {
    const photoUris = moved(storedDraft.get().photoUris, position, step);
    // No file comes or goes here, so the change needs no `saveNow`.
    if (photoUris) storedDraft.change({ photoUris });
  },
  async setVideoFile(uri, videoDurationSeconds) {
    // `keepVideo` finishes first: if it rejects, the draft stays as it was.
    changeFiles({ videoUri: await keepVideo(uri), videoUrl: null, videoDurationSeconds });
  },
  async clearVideo() {
    const { videoUri } = storedDraft.get();
    changeFiles(NO_VIDEO);
    await dropFile(videoUri);
  },
} satisfies Partial<WizardSubject>;

/** A new listing: it stays on the phone until it is published. */
export function useNewListing(): WizardSubject {
  const { t } = useTexts();
  const client = useQueryClient();
  const router = useRouter();
  const { mutateAsync: create } = useCreateMyListing();
  const draft = useSyncExternalStore(storedDraft.subscribe, storedDraft.get);
  const showMyListings = useWhileMounted(() => router.replace('/market/my'));

  useEffect(() => {
    void discardIfStale();
    return storedDraft.close;
  }, []);

  return {
    ...media,
    isEdit: false,
    draft,
    patch: storedDraft.change,
    photos: draft.photoUris.map((uri, position) => ({ key: String(position), uri, id: null })),
    video: draft.videoUrl ?? draft.videoUri,
    submission: useSubmission(NEW_LISTING),
    submitAll: (input) =>
      runSubmission(NEW_LISTING, async (report) => {
        const edition = storedDraft.edition();
        // Also after a failure: the listing may be among the drafts by then.
        await publishDraft(input, report, create).finally(
          () => void client.invalidateQueries({ queryKey: marketKeys.myListings }),
        );
        // The draft has moved on since the sending began, so it is not the one that was sent and
        // must not be discarded.
        if (storedDraft.edition() !== edition) return;
        // Does nothing once this screen has closed, while the dialog below still appears wherever
        // the seller is by then.
        showMyListings();
        showDialog({ title: t('market.my.submittedTitle'), message: t('market.my.submittedBody') });
        // Comes last, as the open wizard reads this draft and would turn empty before it is left.
        await storedDraft.discard();
      }),
  };
}
