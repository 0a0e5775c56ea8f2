import { ApiError } from '@/core/api/errors';
import { showFailure } from '@/core/form/failures';
import type { Translate } from '@/i18n/i18n';
import { shareText } from '@/platform/sharing/share';
import { showDialog } from '@/platform/ui/dialogs';
import { revokeShare, shareDocument } from '../api';

/** Makes a link that shows the page to anybody for some minutes, and hands it to another app. */
export async function shareLink(ulid: string, t: Translate): Promise<void> {
  if (!ulid) return;
  try {
    const { share_url: url, expires_in_minutes: minutes } = await shareDocument(ulid);
    await shareText(t('wallet.shareLinkMessage', { url, minutes }));
    tellOfLink(ulid, minutes, t('wallet.linkSharedTitle'), t);
  } catch (failure) {
    showFailure(failure);
  }
}

function tellOfLink(ulid: string, minutes: number, title: string, t: Translate): void {
  const revoke = () => {
    revokeShare(ulid).catch((error) => {
      // A link that has run out meanwhile needs no revoking; any other one still shows the paper.
      if (error instanceof ApiError && error.kind === 'not_found') return;
      tellOfLink(ulid, minutes, t('common.error'), t);
    });
  };
  showDialog({
    title,
    message: t('wallet.linkSharedBody', { minutes }),
    buttons: [
      { text: t('common.done'), style: 'cancel' },
      { text: t('wallet.revoke'), style: 'destructive', onPress: revoke },
    ],
  });
}
