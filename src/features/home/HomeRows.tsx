import { query } from '@/core/api/address';
import { useUnreadCount } from '@/core/push/notifications';
import { useCapabilities } from '@/core/session/capabilities';
import { useSession } from '@/core/session/useSession';
import { useDriverEquipment } from '@/features/equipment/companyTruck/driverEquipment';
import { useTrucks } from '@/features/equipment/queries';
import type { Truck } from '@/features/equipment/records';
import { useTexts } from '@/i18n/i18n';
import { Bell, Card, CloudUpload, FileText, LifeBuoy, MessagesSquare, spacing, Truck as TruckIcon } from '@/kit';
import { usePendingCount } from '@/outbox/useOfflineQueue';
import { useCab } from '@/wallet/cab/cab';
import { cabTitle } from '@/wallet/cab/slots';
import { HomeRow } from './HomeRow';

/** The ways from Home to what waits for the user and to what is needed on the road. */
export function HomeRows() {
  const { t } = useTexts();
  const unread = useUnreadCount();
  const pending = usePendingCount();
  // An inspection names the assigned truck: read here, it is on the phone before the signal goes.
  useDriverEquipment(useSession().mode === 'company');
  return (
    <Card padded={false} style={{ paddingHorizontal: spacing.screen }}>
      {pending > 0 ? (
        <HomeRow icon={CloudUpload} label={t('offline.pending')} opens="/queue" count={pending} testID="home-pending" />
      ) : null}
      <HomeRow
        icon={Bell}
        label={t('notifications.title')}
        opens="/(tabs)/notifications"
        count={unread}
        testID="home-notifications"
      />
      <HomeRow icon={FileText} label={t('documents.title')} opens="/documents" testID="home-documents" />
      <OwnTruck />
      <HomeRow icon={MessagesSquare} label={t('forum.title')} opens="/community" testID="home-community" />
      <HomeRow icon={LifeBuoy} label={t('roadside.title')} opens="/roadside" divider={false} testID="home-breakdown" />
    </Card>
  );
}

/** The papers of the user's truck, or the way to enter it. */
function OwnTruck() {
  const { t } = useTexts();
  const { canManageEquipment } = useCapabilities();
  const trucks = useTrucks().data?.data;
  if (!canManageEquipment || !trucks) return null;
  const truck = trucks.find(({ is_archived }) => !is_archived);
  if (truck) return <TruckPapers truck={truck} />;
  if (trucks.length > 0) return null;
  return (
    <HomeRow
      icon={TruckIcon}
      label={t('home.addTruck.title')}
      opens="/equipment/new?type=truck"
      testID="home-add-truck"
    />
  );
}

/** An officer at the roadside asks for these too, and there the phone may only have what it has read here. */
function TruckPapers({ truck: { ulid, unit_number } }: { truck: Truck }) {
  const { t } = useTexts();
  useCab('truck', ulid);
  return (
    <HomeRow
      icon={TruckIcon}
      label={cabTitle('truck', unit_number, t)}
      opens={`/equipment/cab${query({ ulid, type: 'truck', unit: unit_number })}`}
      testID="home-my-truck-cab"
    />
  );
}
