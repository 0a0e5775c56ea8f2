import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { useCameraDraft } from '@/core/form/useCameraDraft';
import { useTexts } from '@/i18n/i18n';
import { useOneAtATime } from '@/kit';
import { type PreparedFile, prepareFileForUpload, prepareImageForUpload } from '@/media/prepare';
import { discardFiles, takeCopy } from '@/media/usePreparedFiles';
import { pickDocuments } from '@/platform/files/documents';
import { askCameraAccess, takePhoto } from '@/platform/pictures/camera';
import { askLibraryAccess, pickImages } from '@/platform/pictures/library';
import type { RawPhoto } from '@/platform/pictures/photo';
import { showDialog } from '@/platform/ui/dialogs';

type Source = 'camera' | 'library' | 'file';

const preparePhoto = ({ uri, fileName }: RawPhoto) => takeCopy({ uri, fileName }, prepareImageForUpload);

/** Nothing when the user came back without a choice. */
async function pickFrom(source: Source): Promise<PreparedFile | 'refused' | undefined> {
  if (source === 'file') {
    const file = (await pickDocuments({ multiple: false, types: ['application/pdf', 'image/*'] }))?.[0];
    return file && takeCopy({ ...file, mimeType: file.mimeType ?? 'application/pdf' }, prepareFileForUpload);
  }
  if (!(await (source === 'camera' ? askCameraAccess() : askLibraryAccess()))) return 'refused';
  const photo = source === 'camera' ? await takePhoto() : (await pickImages({ multiple: false }))?.[0];
  return photo ? preparePhoto(photo) : undefined;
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
