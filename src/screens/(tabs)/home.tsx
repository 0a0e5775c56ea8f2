import { useRouter } from 'expo-router';
import { useUnreadCount } from '@/core/push/notifications';
import { useSession } from '@/core/session/useSession';
import { useCapabilities } from '@/core/shell/capabilities';
import { usePullRefresh } from '@/core/shell/usePullRefresh';
import { useTrucks } from '@/features/equipment/queries';
import { HomeGreeting } from '@/features/home/HomeGreeting';
import { type TextKey, useTexts } from '@/i18n/i18n';
import {
  Badge,
  Bell,
  Card,
  CloudUpload,
  ContentSheet,
  colors,
  FileText,
  GradientHeader,
  IconTile,
  ListRow,
  type LucideIcon,
  PullToRefresh,
  Screen,
  spacing,
  Truck,
} from '@/kit';
import { usePendingCount } from '@/outbox/useOfflineQueue';

export default function HomeScreen() {
  const { t } = useTexts();
  const { user } = useSession();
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
        <Entries />
      </ContentSheet>
    </Screen>
  );
}

/** The ways from here to what waits for the user. */
function Entries() {
  const unread = useUnreadCount();
  const pending = usePendingCount();
  const { canManageEquipment } = useCapabilities();
  const hasNoTruck = useTrucks().data?.data.length === 0;
  return (
    <>
      {canManageEquipment && hasNoTruck ? (
        <Entry icon={Truck} label="home.addTruck.title" opens="/equipment/new?type=truck" testID="home-add-truck" />
      ) : null}
      {pending > 0 ? (
        <Entry icon={CloudUpload} label="offline.pending" opens="/queue" count={pending} testID="home-pending" />
      ) : null}
      <Entry icon={FileText} label="documents.title" opens="/documents" testID="home-documents" />
      <Entry
        icon={Bell}
        label="notifications.title"
        opens="/(tabs)/notifications"
        count={unread}
        testID="home-notifications"
      />
    </>
  );
}

type EntryProps = { icon: LucideIcon; label: TextKey; opens: `/${string}`; count?: number; testID: string };

function Entry({ icon: Icon, label, opens, count = 0, testID }: EntryProps) {
  const { t } = useTexts();
  const router = useRouter();
  return (
    <Card padded={false} style={{ paddingHorizontal: spacing.screen }}>
      <ListRow
        label={t(label)}
        left={
          <IconTile background={colors.indigoTint}>
            <Icon size={18} color={colors.accentPurple} strokeWidth={2} />
          </IconTile>
        }
        right={count > 0 ? <Badge tone="info">{count}</Badge> : null}
        onPress={() => router.push(opens)}
        testID={testID}
      />
    </Card>
  );
}
