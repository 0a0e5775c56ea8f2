/*
 * Asks first, then dismisses one e-mail, and leaves the screen only when the request has
 * succeeded. A "no" sends nothing.
 */
import { useWrite } from '@/core/api/useWrite';
import { askToConfirm } from '@/core/form/askToConfirm';
import { showFailure } from '@/core/form/failures';
import { useCloseScreen } from '@/core/screen/useCloseScreen';
import { useTexts } from '@/i18n/i18n';
import { Button } from '@/kit';
import { dismissInboxEmail, inboxKeys } from './inbox';

/** Throws an e-mail away and closes its form. */
export function DismissButton({ id }: { id: string }) {
  const { t } = useTexts();
  const close = useCloseScreen();
  const dismissal = useWrite(dismissInboxEmail, inboxKeys.list);

  async function dismiss() {
    const question = { title: t('vault.inbox.dismissTitle'), message: t('vault.inbox.dismissBody') };
    if (!(await askToConfirm({ ...question, action: t('vault.inbox.dismiss') }))) return;
    // With both handlers in one `then`, a failed request is shown and the form stays open, and an
    // error from `close` isn't reported as a failed request.
    await dismissal.mutateAsync(id).then(close, showFailure);
  }

  return <Button variant="secondary" label={t('vault.inbox.dismiss')} onPress={dismiss} />;
}
