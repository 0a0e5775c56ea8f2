/*
 * Asks where a new profile photo should come from, then uploads the chosen picture or removes the
 * present one. Library and camera share one path: the source runs inside `withCamera`, its first
 * asset goes to `send`, and what fails there ends in `explain`. Uploads and a successful removal
 * have the badges counted again.
 */
import { useQueryClient } from '@tanstack/react-query';
import { refusalIn, showFailedWrite } from '@/core/form/failures';
import { useCameraDraft } from '@/core/form/useCameraDraft';
import { badgesKeys } from '@/core/session/badges';
import { useUpdateAvatar } from '@/core/session/profile';
import { useSession } from '@/core/session/useSession';
import { useTexts } from '@/i18n/i18n';
import { useOneAtATime } from '@/kit';
import type { ImageSource } from '@/media/compressImage';
import { pickPlainImages, takePlainImage } from '@/media/pick';
import { sendPrepared } from '@/media/usePreparedFiles';
import { askDialog, type DialogButton, showDialog } from '@/platform/ui/dialogs';

/**
 * In the order of the dialog's first two buttons, because the answer is used as an index: 0 opens
 * the library, 1 the camera.
 */
const SOURCES = [() => pickPlainImages({ multiple: false }), takePlainImage];

/** The way to another profile photo, or to none. */
export function useProfilePhoto() {
  const { t } = useTexts();
  const { user } = useSession();
  const client = useQueryClient();
  const { upload, remove } = useUpdateAvatar();
  const recount = () => client.invalidateQueries({ queryKey: badgesKeys.all });

  const send = async (photo: ImageSource) => {
    // The badges are recounted after a failed upload too, and nobody waits for that; the failure
    // itself still reaches the caller.
    await sendPrepared(photo, upload.mutateAsync).finally(() => void recount());
  };
  const explain = (failure: unknown) =>
    showFailedWrite('profile.photo.failedTitle', failure, refusalIn(failure) ?? t('profile.saveError'));

  // Nothing awaits this send, so it needs a catch of its own; the one in `choose` wouldn't see its
  // failure.
  const withCamera = useCameraDraft('profile photo', null, (_draft, [photo]) => {
    if (photo) send(photo).catch(explain);
  });

  const choose = async () => {
    const choices: DialogButton[] = [{ text: t('profile.photo.library') }, { text: t('profile.photo.camera') }];
    // Has to come third: its answer, 2, finds nothing in `SOURCES`, which is how a removal is told
    // from a pick.
    if (user?.avatar_url) choices.push({ text: t('profile.photo.remove'), style: 'destructive' });
    const answer = await askDialog({
      title: t('profile.photo.title'),
      buttons: [...choices, { text: t('common.cancel'), style: 'cancel' }],
    });
    if (answer === null) return;
    const source = SOURCES[answer];
    // The photo that stays in its row says enough about a removal that failed.
    if (!source) return remove.mutateAsync().then(recount, () => {});
    try {
      const { granted, assets } = await withCamera(source);
      if (!granted) showDialog({ title: t('profile.photo.permTitle'), message: t('profile.photo.permBody') });
      // With no asset there is nothing to send, and the choice ends without a request.
      if (assets[0]) await send(assets[0]);
    } catch (failure) {
      explain(failure);
    }
  };

  return { choose: useOneAtATime(choose), isBusy: upload.isPending || remove.isPending };
}
