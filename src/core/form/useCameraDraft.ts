import { useEffect, useEffectEvent } from 'react';
import type { RawPhoto } from '@/platform/pictures/photo';
import { askForPhotos, takeRecovered, updateAskingDraft } from './recoveredPhotos';

/**
 * For forms with photos: on a small phone the camera can end the app. When the form named `form` opens again, `restore`
 * gets what it held and the photos that were taken. Gives the way to open the camera or a picker.
 */
export function useCameraDraft<Draft>(form: string, draft: Draft, restore: (draft: Draft, photos: RawPhoto[]) => void) {
  const onRecovered = useEffectEvent(restore);
  useEffect(() => {
    void takeRecovered(form).then((found) => {
      if (found) onRecovered(found.draft as Draft, found.photos);
    });
  }, [form]);
  useEffect(() => updateAskingDraft({ form, draft }), [form, draft]);
  return <Answer>(open: () => Promise<Answer>): Promise<Answer> => askForPhotos({ form, draft }, open);
}
