import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { useCameraDraft } from '@/core/form/useCameraDraft';
import { useTexts } from '@/i18n/i18n';
import { useOneAtATime } from '@/kit';
import type { ImageSource } from '@/media/compressImage';
import { pickDocument, pickPlainImages, takePlainImage } from '@/media/pick';
import { type PreparedFile, prepareFileForUpload, prepareImageForUpload } from '@/media/prepare';
import { discardFiles, takeCopy } from '@/media/usePreparedFiles';
import { showDialog } from '@/platform/ui/dialogs';

type Source = 'camera' | 'library' | 'file';

const preparePhoto = ({ uri, fileName }: ImageSource) => takeCopy({ uri, fileName }, prepareImageForUpload);

/** Nothing when the user came back without a choice. */
async function pickFrom(source: Source): Promise<PreparedFile | 'refused' | undefined> {
  if (source === 'file') {
    const file = await pickDocument();
    return file ? takeCopy(file, prepareFileForUpload) : undefined;
  }
  const { granted, assets } = await (source === 'camera' ? takePlainImage() : pickPlainImages({ multiple: false }));
  if (!granted) return 'refused';
  return assets[0] && preparePhoto(assets[0]);
}

/**
 * The pages of one document, each prepared when it is chosen, so that a second try sends the same bytes. A copy is
 * deleted when it is removed or the form has gone, and never while a request reads it.
 */
export function useUploadFiles(form: string) {
  const { t } = useTexts();
  const [files, setFiles] = useState<PreparedFile[]>([]);
  const [isAdding, setIsAdding] = useState(false);
  const sending = useRef<Promise<unknown>>(Promise.resolve());
  const isGone = useRef(false);

  const discard = (copies: PreparedFile[]) => void sending.current.then(() => discardFiles(copies));
  const discardAll = useEffectEvent(() => discard(files));
  useEffect(() => {
    isGone.current = false;
    return () => {
      isGone.current = true;
      discardAll();
    };
  }, []);

  const append = (added: PreparedFile[]) => (isGone.current ? discard(added) : setFiles((held) => [...held, ...added]));

  // The files only: what is typed beside them may be a number that must not be stored.
  const withDraft = useCameraDraft(form, files, (held, photos) => {
    append(held);
    Promise.all(photos.map(preparePhoto)).then(append, () => {});
  });

  const add = useOneAtATime(async (source: Source) => {
    setIsAdding(true);
    const picked = await withDraft(() => pickFrom(source)).catch(() => undefined);
    setIsAdding(false);
    if (picked === 'refused')
      showDialog({ title: t('documents.permissionTitle'), message: t('documents.permissionBody') });
    else if (picked) append([picked]);
  });

  const remove = (file: PreparedFile) => {
    setFiles((held) => held.filter((other) => other !== file));
    discard([file]);
  };

  function sendWith(send: (files: PreparedFile[]) => Promise<unknown>) {
    const request = send(files);
    sending.current = request.catch(() => {});
    return request;
  }

  return { files, isAdding, add, remove, sendWith };
}
