import { failureText, showFailedWrite } from '@/core/form/failures';
import { t } from '@/i18n/i18n';

/** Quotes a given text, and names who it was for: the user may have left the thread or written on since. */
export function showNotSent(failure: unknown, text?: string, name?: string | null): void {
  const quoted = text && name ? t('chats.to', { name, text }) : text;
  showFailedWrite('chats.notSent', failure, failureText(failure, t), quoted);
}
