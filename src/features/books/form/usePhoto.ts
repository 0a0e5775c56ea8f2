import { useState } from 'react';
import { useCameraDraft } from '@/core/form/useCameraDraft';
import { showPhoneFull } from '@/core/session/showPhoneFull';
import { useSession } from '@/core/session/useSession';
import type { TextKey, Translate } from '@/i18n/i18n';
import type { PickedImage, PickResult } from '@/media/picked';
import { imagesFrom } from '@/media/sources';
import { useDocumentUpload } from '@/media/useDocumentUpload';
import { isPhoneFull } from '@/platform/files/isPhoneFull';
import { showDialog } from '@/platform/ui/dialogs';

export type PhotoSources = { onCamera: () => Promise<void>; onLibrary: () => Promise<void> };

/** Says that a photo couldn't be prepared. On a full phone taking it again wouldn't help. */
export function showUnprepared(failure: unknown, t: Translate, otherwise: TextKey): void {
  if (isPhoneFull(failure)) showPhoneFull();
  else showDialog({ title: t(otherwise) });
}

/** Keeps the drafts of companies apart: the server refuses an expense that is linked to another company's load. */
export function useNameInCompany(): (form: string) => string {
  const company = useSession().activeCompany?.ulid ?? '';
  return (form) => `${form} ${company}`;
}

/**
 * The two ways to one photo for the form of this name. When the camera has ended the app, `restore` gets what the form
 * held and `onPhoto` the photo.
 */
export function usePhoto<Draft>(
  name: string,
  draft: Draft,
  restore: (draft: Draft) => void,
  onPhoto: (photo: PickedImage) => void,
): PhotoSources {
  const { captureFromCamera, pickFromLibrary } = useDocumentUpload();
  // A form that stays open while a company comes or goes must not take up the draft of another.
  const [form] = useState(name);
  const withDraft = useCameraDraft(form, draft, (kept, [photo]) => {
    restore(kept);
    if (photo) onPhoto({ uri: photo.uri, width: photo.width, height: photo.height });
  });
  const takeFrom = (source: () => Promise<PickResult>) => async () => {
    const [photo] = await imagesFrom(() => withDraft(source));
    if (photo) onPhoto(photo);
  };
  return { onCamera: takeFrom(captureFromCamera), onLibrary: takeFrom(pickFromLibrary) };
}
