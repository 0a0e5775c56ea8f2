import { t } from '@/i18n/i18n';
import { isPhoneFull } from '@/platform/files/isPhoneFull';
import { showDialog } from '@/platform/ui/dialogs';

export const showPhoneFull = (): void =>
  showDialog({ title: t('offline.noRoomTitle'), message: t('upload.noRoomBody') });

/** Says that something couldn't be stored or made ready. On a full phone trying again wouldn't help. */
export const showUnstored = (failure: unknown, otherwise: { title: string; message?: string }): void =>
  isPhoneFull(failure) ? showPhoneFull() : showDialog(otherwise);
