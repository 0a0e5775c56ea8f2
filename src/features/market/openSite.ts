import { t } from '@/i18n/i18n';
import { isPublicSite } from '@/platform/sharing/addresses';
import { openLink } from '@/platform/sharing/links';
import { showDialog } from '@/platform/ui/dialogs';

/** Opens an address that a seller has typed, as a web page or not at all: never as a call or a link into an app. */
export async function openSite(url: string): Promise<void> {
  if (!(await openLink(url, isPublicSite))) showDialog({ title: t('common.error'), message: url });
}

/** People write their web site without a scheme. */
export const websiteUrl = (website: string): string =>
  isPublicSite(website.trim()) ? website.trim() : `https://${website.trim()}`;
