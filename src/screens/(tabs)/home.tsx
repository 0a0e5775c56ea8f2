import { usePullRefresh } from '@/core/screen/usePullRefresh';
import { useOptionalSession, useSession } from '@/core/session/useSession';
import { CurrentWork } from '@/features/home/CurrentWork';
import { HomeGreeting } from '@/features/home/HomeGreeting';
import { HomeRows } from '@/features/home/HomeRows';
import { LatestAnnouncementBanner } from '@/features/office/announcements/LatestAnnouncementBanner';
import { OfficeHome } from '@/features/office/dashboard/OfficeHome';
import { useTexts } from '@/i18n/i18n';
import { ContentSheet, GradientHeader, PullToRefresh, Screen, spacing } from '@/kit';

export default function HomeScreen() {
  return useOptionalSession()?.officeView ? <OfficeHome /> : <DriverHomeScreen />;
}

function DriverHomeScreen() {
  const { t } = useTexts();
  const { user, mode } = useSession();
  const [firstName = ''] = user?.name.trim().split(/\s+/) ?? [];
  return (
    <Screen>
      <GradientHeader
        row={
          <HomeGreeting
            user={user && { name: user.name, avatarUrl: user.avatar_url }}
            greeting={t('home.greeting', { name: firstName })}
            subtitle={t('home.subtitle')}
          />
        }
      />
      <ContentSheet
        underTabBar
        contentStyle={{ gap: spacing.md }}
        refreshControl={<PullToRefresh {...usePullRefresh()} />}
      >
        {mode === 'company' ? <LatestAnnouncementBanner /> : null}
        <CurrentWork />
        <HomeRows />
      </ContentSheet>
    </Screen>
  );
}
