import { WaitingRoom } from '@/core/auth/WaitingRoom';
import { useSession } from '@/core/session/useSession';
import { useTexts } from '@/i18n/i18n';
import { Button, ShieldAlert, useBusy } from '@/kit';

export default function NoAccess() {
  const { t } = useTexts();
  const { signOut } = useSession();
  const [isLeaving, leave] = useBusy(signOut);
  return (
    <WaitingRoom icon={ShieldAlert} title={t('auth.noAccessTitle')} text={t('auth.noAccessBody')}>
      <Button label={t('more.logout')} onPress={leave} loading={isLeaving} testID="noaccess-logout" />
    </WaitingRoom>
  );
}
