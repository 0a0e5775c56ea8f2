import { useSession } from '@/core/session/useSession';
import { AppHeader } from '@/core/shell/AppHeader';
import { ProfileCard } from '@/core/shell/ProfileCard';
import { useCloseScreen } from '@/core/shell/useCloseScreen';
import { LeaseDataSection } from '@/features/personalData/LeaseDataSection';
import { MyWork } from '@/features/profile/MyWork';
import { PersonalInfo } from '@/features/profile/PersonalInfo';
import { PublicProfileEntry } from '@/features/profile/PublicProfileEntry';
import { useTexts } from '@/i18n/i18n';
import { ContentSheet, Screen, spacing } from '@/kit';

export default function ProfileScreen() {
  const { t } = useTexts();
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
