import { useCameraDraft } from '@/core/form/useCameraDraft';
import type { useForm } from '@/core/form/useForm';
import { useTexts } from '@/i18n/i18n';
import { useBusy, useOneAtATime } from '@/kit';
import { MAX_UPLOAD_BYTES } from '@/media/prepare';
import { imagesFrom } from '@/media/sources';
import { useDocumentUpload } from '@/media/useDocumentUpload';
import { showDialog } from '@/platform/ui/dialogs';
import type { PaperDraft } from './draft';

export type Side = 'front' | 'back';

type Form = Pick<ReturnType<typeof useForm<PaperDraft>>, 'values' | 'set' | 'waitFor'>;

/** A photo takes the place of a picked file, and a picked file that of both photos. */
const withPhoto = (side: Side, { uri, fileName }: { uri: string; fileName?: string | null }): Partial<PaperDraft> => ({
  [side]: { uri, name: fileName || 'photo.jpg', mimeType: 'image/jpeg' },
  file: null,
});

/** The ways to the pages. What was typed is back when the camera has ended the app and the form `name` opens again. */
export function usePages({ values, set, waitFor }: Form, name: string) {
  const { t } = useTexts();
  const { captureFromCamera, pickFromLibrary, pickDocument } = useDocumentUpload();
  const withCamera = {
    front: useCameraDraft(`${name} front`, values, (draft, [photo]) =>
      set({ ...draft, ...(photo && withPhoto('front', photo)) }),
    ),
    back: useCameraDraft(`${name} back`, values, (draft, [photo]) =>
      set({ ...draft, ...(photo && withPhoto('back', photo)) }),
    ),
  };

  const scan = useOneAtATime(async (side: Side, source: 'camera' | 'library') => {
    const pick = source === 'camera' ? captureFromCamera : pickFromLibrary;
    const [photo] = await waitFor(imagesFrom(() => withCamera[side](pick)));
    if (photo) set(withPhoto(side, photo));
  });

  const [isPicking, pickFile] = useBusy(async () => {
    try {
      // The picker can end the app too. Either side's draft would bring back what was typed: this takes the front's.
      const file = await waitFor(withCamera.front(pickDocument));
      if (!file) return;
      if (file.size && file.size > MAX_UPLOAD_BYTES) {
        showDialog({ title: t('wallet.fileTooBigTitle'), message: t('wallet.fileTooBigBody') });
      } else {
        set({ file, front: null, back: null });
      }
    } catch {
      showDialog({ title: t('common.error') });
    }
  });

  return { scan, isPicking, pickFile };
}
