/*
 * Shows the text of one policy and lets the driver acknowledge it. The query reads the version
 * asked for, and its answer decides which button appears. A successful acknowledgement ends with a
 * dialog and closes the screen, while a failed one stays here and reads the policy again.
 */
import { failureText, showFailedWrite } from '@/core/form/failures';
import { Unread } from '@/core/screen/Unread';
import { useCloseScreen } from '@/core/screen/useCloseScreen';
import { useRouter } from '@/core/screen/useRouter';
import { useTexts } from '@/i18n/i18n';
import { AppText, Badge, Button, Card, colors, layout, useFirstSecond } from '@/kit';
import { showDialog } from '@/platform/ui/dialogs';
import { Placeholders } from '../Placeholders';
import { useAcknowledgeCarrierPolicy, useCarrierPolicy } from './queries';
import { policyCaption } from './texts';

type PolicyPageProps = {
  carrier: string;
  policy: string;
  /** Null for the current one. */
  version: number | null;
};

export function PolicyPage({ carrier, policy, version }: PolicyPageProps) {
  const { t, language } = useTexts();
  const router = useRouter();
  const close = useCloseScreen();
  const read = useCarrierPolicy(carrier, policy, version);
  const { data: shown, failureReason, isFetching, refetch } = read;
  const { mutateAsync: send, isPending } = useAcknowledgeCarrierPolicy(carrier);
  // Holds the acknowledge button back when the text has only just appeared.
  const isNew = useFirstSecond(shown !== undefined);
  // All hooks stand above this return, because React needs them to run in the same order on every
  // render.
  if (!shown) {
    return (
      <Unread read={read}>
        <Placeholders count={1} height={200} />
      </Unread>
    );
  }

  // The request names the policy but no version.
  async function acknowledge() {
    try {
      await send(policy);
    } catch (failure) {
      // The return skips the success dialog and the closing. The new read shows where the policy
      // stands now, and it disables the button until it succeeds or an attempt fails.
      showFailedWrite('carriers.ackFailed', failure, failureText(failure, t));
      return void refetch();
    }
    showDialog({ title: t('carriers.ackDoneTitle'), message: t('carriers.ackDoneBody') });
    close();
  }

  // A policy that needs no acknowledgement has no button. One already acknowledged offers the
  // current version, and `replace` puts that in the place of this screen, so closing it doesn't
  // lead back to the old text. In the remaining case the driver can acknowledge.
  return (
    <>
      <Card style={layout.stackSm}>
        <AppText variant="h3">{shown.title}</AppText>
        {shown.needs_acknowledgment ? <Badge tone="warning">{t('carriers.needsAck')}</Badge> : null}
        <AppText variant="caption">{policyCaption(shown, t, language)}</AppText>
      </Card>
      <Card>
        <AppText color={shown.body ? colors.ink : colors.muted} style={{ lineHeight: 21 }} testID="policy-body">
          {shown.body ?? t('carriers.policyNoText')}
        </AppText>
      </Card>
      {!shown.needs_acknowledgment ? null : shown.acknowledged_at ? (
        <Button
          variant="secondary"
          label={t('carriers.reviewCurrent')}
          // Without a number: the one that the carrier's page knew may be old by now.
          onPress={() => router.replace({ pathname: '/carriers/policy', params: { carrier, policy } })}
          testID="policy-review-current"
        />
      ) : (
        <Button
          label={t('carriers.acknowledge')}
          onPress={acknowledge}
          loading={isPending}
          // An acknowledgement counts for the newest text, which may still be on its way to replace this one.
          disabled={isNew || (isFetching && !failureReason)}
          testID="policy-acknowledge"
        />
      )}
    </>
  );
}
