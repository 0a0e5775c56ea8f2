/*
 * Shows the truck that the driver's company has assigned, or says that there is none. The frame
 * holds no data, so the title and back button are there whatever the read does; the part inside
 * the sheet does the reading and picks what to show.
 */
import { AppHeader } from '@/core/screen/AppHeader';
import { FailedCard } from '@/core/screen/FailedCard';
import { useCloseScreen } from '@/core/screen/useCloseScreen';
import { useDriverEquipment } from '@/features/equipment/companyTruck/driverEquipment';
import { TruckDetails } from '@/features/equipment/companyTruck/TruckDetails';
import { useTexts } from '@/i18n/i18n';
import { Card, ContentSheet, colors, EmptyState, radius, Screen, Skeleton, spacing, Truck } from '@/kit';

export default function CompanyTruckScreen() {
  const { t } = useTexts();
  return (
    <Screen>
      <AppHeader title={t('companyTruck.title')} onBack={useCloseScreen()} />
      <ContentSheet keyboardAware contentStyle={{ gap: spacing.lg }}>
        <AssignedTruck />
      </ContentSheet>
    </Screen>
  );
}

function AssignedTruck() {
  const { t } = useTexts();
  const { data, error, refetch } = useDriverEquipment();
  // The order of these tests matters. A truck already held wins over the error of a later read,
  // and an error is tested before missing data, as a failed first read would otherwise show the
  // skeleton for good. What falls through is an answer without a truck, the empty state.
  if (data?.truck) return <TruckDetails truck={data.truck} />;
  if (error) return <FailedCard error={error} onRetry={refetch} />;
  if (!data) return <Skeleton height={160} radius={radius.card} />;
  return (
    <Card>
      <EmptyState
        icon={<Truck size={24} color={colors.muted} />}
        title={t('companyTruck.emptyTitle')}
        message={t('companyTruck.emptyBody')}
      />
    </Card>
  );
}
