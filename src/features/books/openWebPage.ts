import { followLink } from '@/core/links/followLink';
import { t } from '@/i18n/i18n';
import { isWebPage } from '@/platform/sharing/addresses';
import { showDialog } from '@/platform/ui/dialogs';

/** For addresses out of e-mails and answers, which must not start a call or another app. */
export async function openWebPage(url: string | null | undefined): Promise<void> {
  if (!url) return;
  if (isWebPage(url)) await followLink(url);
  else showDialog({ title: t('common.error') });
}
