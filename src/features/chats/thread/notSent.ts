import { reasonFor } from '@/core/form/failures';
import { t } from '@/i18n/i18n';
import { showDialog } from '@/platform/ui/dialogs';

/** Quotes the text where it is given: the user may have left the thread or written on since. */
export function showNotSent(failure: unknown, text?: string): void {
  const reason = reasonFor(failure, t) ?? t('common.error');
  showDialog({ title: t('chats.notSent'), message: text ? `${reason}\n\n“${text}”` : reason });
}
