import { t } from '@/i18n/i18n';
import { showDialog } from '@/platform/ui/dialogs';

export const showPhoneFull = (): void =>
  showDialog({ title: t('offline.noRoomTitle'), message: t('upload.noRoomBody') });
