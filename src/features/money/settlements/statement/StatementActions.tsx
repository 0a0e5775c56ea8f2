/*
 * Offers a statement's PDF in two ways, through sharing or by e-mail, each with its own busy state
 * on its button. Both end their failures in a dialog, so nothing is thrown back at the button that
 * was pressed.
 */
import { View } from 'react-native';
import { ApiError } from '@/core/api/errors';
import { refusalIn, showFailedWrite } from '@/core/form/failures';
import { type Translate, useTexts } from '@/i18n/i18n';
import { Button, Lock, layout, useBusy } from '@/kit';
import { showDialog } from '@/platform/ui/dialogs';
import { SmallPrint } from '../../shared/SmallPrint';
import { shareStatementPdf } from '../api';
import { useEmailSettlement } from '../queries';

/**
 * Two kinds of API error have their own text. For anything else, a refusal found in the failure
 * comes before the general text.
 */
function emailFailure(failure: unknown, t: Translate): string {
  const kind = failure instanceof ApiError ? failure.kind : null;
  if (kind === 'rate_limited') return t('statements.emailRateLimited');
  if (kind === 'validation') return t('statements.emailNoAddress');
  return refusalIn(failure) ?? t('statements.emailFailed');
}

export function StatementActions({ ulid }: { ulid: string }) {
  const { t } = useTexts();
  const email = useEmailSettlement(ulid);
  // The `catch` sits inside the busy task, so a failed share also ends the task normally.
  const [isSharing, share] = useBusy(() =>
    shareStatementPdf(ulid).catch(() =>
      showDialog({ title: t('statements.shareErrorTitle'), message: t('statements.shareErrorBody') }),
    ),
  );

  async function send() {
    try {
      const answer: { sent_to?: string } | undefined = await email.mutateAsync();
      // An answer without an address still counts as sent: the falsy value spreads to nothing, and
      // the dialog has a title only.
      const message = answer?.sent_to && t('statements.emailSentBody', { email: answer.sent_to });
      showDialog({ title: t('statements.emailSentTitle'), ...(message && { message }) });
    } catch (failure) {
      showFailedWrite('statements.emailFailedTitle', failure, emailFailure(failure, t));
    }
  }

  return (
    <View style={layout.stack}>
      <View style={layout.rowSm}>
        <Button
          variant="secondary"
          label={t('statements.sharePdf')}
          onPress={share}
          loading={isSharing}
          style={layout.fill}
        />
        <Button
          variant="secondary"
          label={t('statements.sendEmail')}
          onPress={send}
          loading={email.isPending}
          style={layout.fill}
        />
      </View>
      <SmallPrint icon={Lock} text={t('statements.readOnly')} />
    </View>
  );
}
