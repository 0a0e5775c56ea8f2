/*
 * Stacks the parts of the user's profile in one scrolling sheet. The cards take no props from
 * here, and the screen decides only their order and whether the lease section is there.
 */
import { AppHeader } from '@/core/screen/AppHeader';
import { ProfileCard } from '@/core/screen/ProfileCard';
import { useCloseScreen } from '@/core/screen/useCloseScreen';
import { useSession } from '@/core/session/useSession';
import { LeaseDataSection } from '@/features/account/leaseData/LeaseDataSection';
import { MyWork } from '@/features/account/profile/MyWork';
import { PersonalInfo } from '@/features/account/profile/PersonalInfo';
import { PublicProfileEntry } from '@/features/account/profile/PublicProfileEntry';
import { useTexts } from '@/i18n/i18n';
import { ContentSheet, Screen, spacing } from '@/kit';

export default function ProfileScreen() {
  const { t } = useTexts();
  // The lease section is mounted in company mode alone. Leaving that mode unmounts it, along with
  // any state it keeps in itself.
  const { mode } = useSession();
  return (
    <Screen>
      <AppHeader title={t('profile.title')} onBack={useCloseScreen()} />
      <ContentSheet contentStyle={{ gap: spacing.lg }}>
        <ProfileCard />
        <PublicProfileEntry />
        <PersonalInfo />
        {mode === 'company' ? <LeaseDataSection /> : null}
        <MyWork />
      </ContentSheet>
    </Screen>
  );
}
