import { t } from '@/i18n/i18n';
import { openPage } from '@/platform/sharing/browser';
import { showDialog } from '@/platform/ui/dialogs';

/** Shows a load's paper in the in-app browser, or says that it can't. */
export async function openDocument(url: string): Promise<void> {
  if (!(await openPage(url))) showDialog({ title: t('common.error') });
}
