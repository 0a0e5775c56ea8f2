import { t } from '@/i18n/i18n';
import { pickDocument, scanDocument } from '@/media/pick';
import { MAX_UPLOAD_BYTES, type PreparedFile, prepareFileForUpload, prepareImageForUpload } from '@/media/prepare';
import { takeCopy } from '@/media/usePreparedFiles';
import { showDialog } from '@/platform/ui/dialogs';

/** A PDF or picture that the driver has. Null when none was chosen, or one that is too large. */
export async function fromFiles(): Promise<PreparedFile | null> {
  const file = await pickDocument();
  if (!file) return null;
  if (file.size !== undefined && file.size > MAX_UPLOAD_BYTES) {
    showDialog({ title: t('ratecon.tooLarge') });
    return null;
  }
  return takeCopy(file, prepareFileForUpload);
}

/** The first page of a paper copy. Null when there is none. */
export async function fromScan(): Promise<PreparedFile | null> {
  const { granted, assets } = await scanDocument(1);
  if (!granted) showDialog({ title: t('documents.permissionTitle'), message: t('documents.permissionBody') });
  return assets[0] ? takeCopy(assets[0], prepareImageForUpload) : null;
}
