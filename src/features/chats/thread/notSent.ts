import { failureText, showFailedWrite } from '@/core/form/failures';
import { t } from '@/i18n/i18n';

/** Quotes the text where it is given: the user may have left the thread or written on since. */
export function showNotSent(failure: unknown, text?: string): void {
  showFailedWrite('chats.notSent', failure, failureText(failure, t), text);
}
