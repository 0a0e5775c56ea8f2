/*
 * Tells a user that access is missing, with texts from the translations, and offers signing out
 * through the session as the page's one button.
 */
import { WaitingRoom } from '@/core/auth/WaitingRoom';
import { useSession } from '@/core/session/useSession';
import { useTexts } from '@/i18n/i18n';
import { Button, ShieldAlert } from '@/kit';

export default function NoAccess() {
  const { t } = useTexts();
  const { signOut } = useSession();
  return (
    <WaitingRoom icon={ShieldAlert} title={t('auth.noAccessTitle')} text={t('auth.noAccessBody')}>
      <Button label={t('more.logout')} onPress={signOut} testID="noaccess-logout" />
    </WaitingRoom>
  );
}
