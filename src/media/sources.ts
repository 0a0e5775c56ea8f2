import { showUnstored } from '@/core/session/showPhoneFull';
import { t } from '@/i18n/i18n';
import { showDialog } from '@/platform/ui/dialogs';
import { checkFile } from './checkFile';
import { pickDocuments } from './pick';
import type { PickedImage, PickResult, UploaderFile } from './picked';

const explain = {
  refused: () => showDialog({ title: t('documents.permissionTitle'), message: t('documents.permissionBody') }),
  'too-large': () => showDialog({ title: t('documents.tooLargeTitle'), message: t('documents.tooLargeBody') }),
  unusable: () => showDialog({ title: t('upload.badFileTitle'), message: t('upload.badFileBody') }),
  failed: (failure: unknown) => showUnstored(failure, { title: t('common.error') }),
};

/** The images that `pick` brings. Tells the user when it was refused or has failed. */
export async function imagesFrom(pick: () => Promise<PickResult>): Promise<PickedImage[]> {
  try {
    const { granted, assets } = await pick();
    if (!granted) explain.refused();
    return assets;
  } catch (failure) {
    explain.failed(failure);
    return [];
  }
}

/** The chosen files that can be uploaded; tells the user about each of the others. */
export async function usableFiles(): Promise<UploaderFile[]> {
  const usable: UploaderFile[] = [];
  try {
    for (const file of await pickDocuments()) {
      const checked = await checkFile(file);
      if (typeof checked === 'string') explain[checked]();
      else usable.push(checked);
    }
  } catch (failure) {
    explain.failed(failure);
  }
  return usable;
}
