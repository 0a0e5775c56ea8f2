import { useCameraDraft } from '@/core/form/useCameraDraft';
import type { PickedImage, PickResult } from '@/media/picked';
import { useDocumentUpload } from '@/media/useDocumentUpload';
import { imagesFrom } from '@/uploader/sources';

export type PhotoSources = { onCamera: () => Promise<void>; onLibrary: () => Promise<void> };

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
  const withDraft = useCameraDraft(name, draft, (kept, [photo]) => {
    restore(kept);
    if (photo) onPhoto({ uri: photo.uri, width: photo.width, height: photo.height });
  });
  const takeFrom = (source: () => Promise<PickResult>) => async () => {
    const [photo] = await imagesFrom(() => withDraft(source));
    if (photo) onPhoto(photo);
  };
  return { onCamera: takeFrom(captureFromCamera), onLibrary: takeFrom(pickFromLibrary) };
}
