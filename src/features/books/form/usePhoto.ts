import { useState } from 'react';
import { useCameraDraft } from '@/core/form/useCameraDraft';
import { useSession } from '@/core/session/useSession';
import type { PickedImage, PickResult } from '@/media/picked';
import { imagesFrom } from '@/media/sources';
import { useDocumentUpload } from '@/media/useDocumentUpload';

export type PhotoSources = { onCamera: () => Promise<void>; onLibrary: () => Promise<void> };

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
