/*
 * Shows one carrier's page, read by the route's ulid. The header starts with the general title and
 * takes the carrier's name once the record is there. Until then Unread gets the read, with three
 * placeholders as its loading picture.
 */
import { AppHeader } from '@/core/screen/AppHeader';
import { Unread } from '@/core/screen/Unread';
import { useCloseScreen } from '@/core/screen/useCloseScreen';
import { useTextParams } from '@/core/screen/useTextParams';
import { CarrierPage } from '@/features/careers/carriers/CarrierPage';
import { useCarrier } from '@/features/careers/carriers/queries';
import { Placeholders } from '@/features/careers/Placeholders';
import { useTexts } from '@/i18n/i18n';
import { ContentSheet, Screen, spacing } from '@/kit';

export default function CarrierDetailScreen() {
  const { t } = useTexts();
  const { ulid } = useTextParams('ulid');
  const read = useCarrier(ulid);
  const { data: carrier } = read;
  // The record is tested and not the read's status, so a carrier already held stays visible
  // through a refetch, even a failed one.
  return (
    <Screen>
      <AppHeader title={carrier?.name ?? t('carriers.title')} onBack={useCloseScreen()} />
      <ContentSheet contentStyle={{ gap: spacing.lg }}>
        {carrier ? (
          <CarrierPage carrier={carrier} />
        ) : (
          <Unread read={read}>
            <Placeholders count={3} height={64} />
          </Unread>
        )}
      </ContentSheet>
    </Screen>
  );
}
