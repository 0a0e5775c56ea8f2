import { t } from '@/i18n/i18n';
import { openLink } from '@/platform/sharing/links';
import { showDialog } from '@/platform/ui/dialogs';

/** Hands an address to the app that takes it. When none does, the user gets to see it, to dial or type it by hand. */
export async function followLink(url: string): Promise<void> {
  if (!(await openLink(url))) showDialog({ title: t('common.error'), message: url });
}

/** For the phone's dialer. */
export const telUrl = (phone: string): string => `tel:${phone.replace(/[^\d+]/g, '')}`;
