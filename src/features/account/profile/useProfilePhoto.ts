import { useQueryClient } from '@tanstack/react-query';
import { whileSignedIn } from '@/core/api/signIn';
import { refusalIn, showFailedWrite } from '@/core/form/failures';
import { useCameraDraft } from '@/core/form/useCameraDraft';
import { badgesKeys } from '@/core/session/badges';
import { useUpdateAvatar } from '@/core/session/profile';
import { useSession } from '@/core/session/useSession';
import { useTexts } from '@/i18n/i18n';
import { useOneAtATime } from '@/kit';
import { compressImage } from '@/media/compressImage';
import { deleteFile } from '@/platform/files/files';
import { askCameraAccess, takePhoto } from '@/platform/pictures/camera';
import { askLibraryAccess, pickImages } from '@/platform/pictures/library';
import type { RawPhoto } from '@/platform/pictures/photo';
import { askDialog, type DialogButton, showDialog } from '@/platform/ui/dialogs';

const SOURCES = [
  { askAccess: askLibraryAccess, pick: async () => (await pickImages({ multiple: false }))?.[0] },
  { askAccess: askCameraAccess, pick: () => takePhoto() },
];

/** The way to another profile photo, or to none. */
export function useProfilePhoto() {
  const { t } = useTexts();
  const { user } = useSession();
  const client = useQueryClient();
  const { upload, remove } = useUpdateAvatar();
  const recount = () => client.invalidateQueries({ queryKey: badgesKeys.all });

  const send = async (photo: RawPhoto) => {
    const file = await whileSignedIn(compressImage(photo));
    await upload.mutateAsync(file).finally(() => deleteFile(file.uri));
    void recount();
  };
  const explain = (failure: unknown) =>
    showFailedWrite('profile.photo.failedTitle', failure, refusalIn(failure) ?? t('profile.saveError'));

  const withCamera = useCameraDraft('profile photo', null, (_draft, [photo]) => {
    if (photo) send(photo).catch(explain);
  });

  const choose = async () => {
    const choices: DialogButton[] = [{ text: t('profile.photo.library') }, { text: t('profile.photo.camera') }];
    if (user?.avatar_url) choices.push({ text: t('profile.photo.remove'), style: 'destructive' });
    const answer = await askDialog({
      title: t('profile.photo.title'),
      buttons: [...choices, { text: t('common.cancel'), style: 'cancel' }],
    });
    if (answer === null) return;
    const source = SOURCES[answer];
    // The photo that stays in its row says enough about a removal that failed.
    if (!source) return remove.mutateAsync().then(recount, () => {});
    if (!(await source.askAccess())) {
      showDialog({ title: t('profile.photo.permTitle'), message: t('profile.photo.permBody') });
      return;
    }
    try {
      const photo = await withCamera(source.pick);
      if (photo) await send(photo);
    } catch (failure) {
      explain(failure);
    }
  };

  return { choose: useOneAtATime(choose), isBusy: upload.isPending || remove.isPending };
}
