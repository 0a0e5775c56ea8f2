import { useQueryClient } from '@tanstack/react-query';
import { WaitingRoom } from '@/core/auth/WaitingRoom';
import { useBusy } from '@/core/form/useBusy';
import { ME_KEY } from '@/core/session/me';
import { useSession } from '@/core/session/useSession';
import { useTexts } from '@/i18n/i18n';
import { Button, Clock, spacing } from '@/kit';

/** Moves on by itself: the session asks again every minute. */
export default function PendingApproval() {
  const { t } = useTexts();
  const { user, signOut } = useSession();
  const queryClient = useQueryClient();
  const [isChecking, check] = useBusy(() => queryClient.refetchQueries({ queryKey: ME_KEY }));
  const [isLeaving, leave] = useBusy(signOut);

  return (
    <WaitingRoom
      icon={Clock}
      title={t('auth.pendingApprovalTitle')}
      text={t('auth.pendingApprovalBody', { email: user?.email ?? '' })}
    >
      <Button label={t('auth.pendingApprovalCheck')} onPress={check} loading={isChecking} testID="pending-check" />
      <Button
        variant="secondary"
        label={t('more.logout')}
        onPress={leave}
        loading={isLeaving}
        style={{ marginTop: spacing.sm }}
        testID="pending-logout"
      />
    </WaitingRoom>
  );
}
