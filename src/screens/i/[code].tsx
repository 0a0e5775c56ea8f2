/*
 * Shows the landing page of an invite, passing on the `code` from the route. The code isn't
 * checked here, so the landing component has to deal with a missing or unknown one.
 */
import { AppHeader } from '@/core/screen/AppHeader';
import { useCloseScreen } from '@/core/screen/useCloseScreen';
import { useTextParams } from '@/core/screen/useTextParams';
import { InviteLanding } from '@/features/careers/network/invite/InviteLanding';
import { useTexts } from '@/i18n/i18n';
import { ContentSheet, layout, Screen } from '@/kit';

/** Open to somebody who is signed out. */
export default function InviteLandingScreen() {
  const { t } = useTexts();
  const { code } = useTextParams('code');
  return (
    <Screen>
      <AppHeader title={t('invite.landing.title')} onBack={useCloseScreen()} />
      <ContentSheet contentStyle={layout.stackWide}>
        <InviteLanding code={code} />
      </ContentSheet>
    </Screen>
  );
}
