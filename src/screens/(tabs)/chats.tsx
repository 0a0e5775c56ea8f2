import { NotificationList } from '@/core/push/NotificationList';
import { AppHeader } from '@/core/screen/AppHeader';
import { useTexts } from '@/i18n/i18n';
import { AppText, ContentSheet, colors, Screen, spacing } from '@/kit';

export default function ChatsScreen() {
  const { t } = useTexts();
  return (
    <Screen>
      <AppHeader title={t('tabs.chats')} />
      <ContentSheet scroll={false} contentStyle={{ padding: 0 }}>
        <NotificationList
          header={
            <AppText variant="h3" color={colors.onDark} style={{ paddingBottom: spacing.md }}>
              {t('chats.tabs.notifications')}
            </AppText>
          }
        />
      </ContentSheet>
    </Screen>
  );
}
