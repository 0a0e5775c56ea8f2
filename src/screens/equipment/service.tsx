/*
 * Shows the service plan of one truck or trailer. The type from the route decides what stands
 * above the plan: an odometer card for a truck, a plain note for a trailer.
 */
import { AppHeader } from '@/core/screen/AppHeader';
import { useCloseScreen } from '@/core/screen/useCloseScreen';
import { useTextParams } from '@/core/screen/useTextParams';
import { OdometerCard } from '@/features/equipment/odometer/OdometerCard';
import { ServicePlan } from '@/features/equipment/service/ServicePlan';
import { useTexts } from '@/i18n/i18n';
import { AppText, Card, ContentSheet, layout, Screen, spacing } from '@/kit';

/** Opened with `ulid` and `type`, and with the number as `unit` where the caller knows it. */
export default function ServiceScheduleScreen() {
  const { t } = useTexts();
  // The raw `type` stays in `given`, which leaves the name free for the narrowed value below.
  const { ulid, unit, ...given } = useTextParams('ulid', 'type', 'unit');
  const type = given.type === 'trailer' ? 'trailer' : 'truck';
  // With type 'trailer' and unit '12' the title is the trailer label, then "12 · " and the service
  // title. Without a number the service title stands alone, and the header is not told to wrap it.
  const title = unit ? `${t(`equipment.${type}Label`)} ${unit} · ${t('service.title')}` : t('service.title');
  return (
    <Screen>
      <AppHeader title={title} wrapsTitle={unit !== ''} onBack={useCloseScreen()} />
      <ContentSheet contentStyle={layout.stack}>
        {type === 'truck' ? (
          <OdometerCard ulid={ulid} />
        ) : (
          <Card style={{ paddingVertical: spacing.xl }} testID="service-trailer-note">
            <AppText variant="caption">{t('service.trailerNote')}</AppText>
          </Card>
        )}
        <ServicePlan unit={{ type, ulid }} />
        <AppText variant="caption">{t('service.footnote')}</AppText>
      </ContentSheet>
    </Screen>
  );
}
