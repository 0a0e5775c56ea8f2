/*
 * Keeps a user who waits for approval on a page with two buttons: one asks for the account's state
 * at once, the other signs out. The check runs through the form hook though it has no fields, for
 * the busy state and the error banner. A check that succeeds changes nothing here by itself:
 * whatever reads the refreshed query has to move the user on.
 */
import { useQueryClient } from '@tanstack/react-query';
import { View } from 'react-native';
import { whileSignedIn } from '@/core/api/signIn';
import { AuthBanner } from '@/core/auth/AuthCard';
import { WaitingRoom } from '@/core/auth/WaitingRoom';
import { failureText } from '@/core/form/failures';
import { useForm } from '@/core/form/useForm';
import { ME_KEY } from '@/core/session/me';
import { useSession } from '@/core/session/useSession';
import { useTexts } from '@/i18n/i18n';
import { Button, Clock, layout } from '@/kit';

/** Moves on by itself: the session asks again every minute. */
export default function PendingApproval() {
  const { t } = useTexts();
  const { user, signOut } = useSession();
  const queryClient = useQueryClient();
  const check = useForm({
    initial: {},
    title: t('auth.pendingApprovalTitle'),
    // Without `throwOnError` a failed refetch would resolve all the same, and `explain` would
    // never get the failure.
    send: () => whileSignedIn(queryClient.refetchQueries({ queryKey: ME_KEY }, { throwOnError: true })),
    explain: (failure) => ({ banner: failureText(failure, t, 'common.error') }),
  });

  return (
    <WaitingRoom
      icon={Clock}
      title={t('auth.pendingApprovalTitle')}
      text={t('auth.pendingApprovalBody', { email: user?.email ?? '' })}
    >
      <View style={layout.stackSm}>
        {check.errors.banner ? <AuthBanner message={check.errors.banner} /> : null}
        <Button
          label={t('auth.pendingApprovalCheck')}
          onPress={check.submit}
          loading={check.isBusy}
          testID="pending-check"
        />
        <Button variant="secondary" label={t('more.logout')} onPress={signOut} testID="pending-logout" />
      </View>
    </WaitingRoom>
  );
}
