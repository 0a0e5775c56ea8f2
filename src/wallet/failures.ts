import { failureText } from '@/core/form/failures';
import type { Translate } from '@/i18n/i18n';
import { showDialog } from '@/platform/ui/dialogs';

/** What to say under "Something went wrong"; nothing where no more is known. */
export function reasonFor(failure: unknown, t: Translate): string | undefined {
  const reason = failureText(failure, t);
  return reason === t('common.error') ? undefined : reason;
}

export function showFailure(failure: unknown, t: Translate): void {
  const message = reasonFor(failure, t);
  showDialog({ title: t('common.error'), ...(message && { message }) });
}
