/*
 * Gathers the profile card, the account menu and the app's version on one scrolling tab. The card
 * leads to the profile, and the menu is told how many items wait in the offline queue.
 */
import { AccountMenu } from '@/core/menu/AccountMenu';
import { AppHeader } from '@/core/screen/AppHeader';
import { ProfileCard } from '@/core/screen/ProfileCard';
import { useRouter } from '@/core/screen/useRouter';
import { useTexts } from '@/i18n/i18n';
import { AppText, ContentSheet, Screen, spacing } from '@/kit';
import { usePendingCount } from '@/outbox/useOfflineQueue';
import { device } from '@/platform/device/device';

export default function MoreScreen() {
  const { t } = useTexts();
  const router = useRouter();
  // `usePendingCount` is a hook called inside the markup, which is sound only while `AccountMenu`
  // is drawn unconditionally.
  return (
    <Screen>
      <AppHeader title={t('more.title')} />
      <ContentSheet underTabBar contentStyle={{ gap: spacing.lg }}>
        <ProfileCard onPress={() => router.push('/profile')} />
        <AccountMenu pendingCount={usePendingCount()} />
        <AppText variant="caption" align="center">
          {t('more.version')} {device.appVersion}
        </AppText>
      </ContentSheet>
    </Screen>
  );
}
