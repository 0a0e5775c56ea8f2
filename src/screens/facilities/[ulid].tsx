import { ActivityIndicator } from 'react-native';
import { AppHeader } from '@/core/screen/AppHeader';
import { FailedCard } from '@/core/screen/FailedCard';
import { useCloseScreen } from '@/core/screen/useCloseScreen';
import { useTextParams } from '@/core/screen/useTextParams';
import { DriverReviews } from '@/features/community/facilities/DriverReviews';
import { FacilityFigures } from '@/features/community/facilities/FacilityFigures';
import { FacilityReviewForm } from '@/features/community/facilities/FacilityReviewForm';
import { useFacility } from '@/features/community/facilities/queries';
import { FacilityNotes } from '@/features/community/facilities/tips/FacilityNotes';
import { useTexts } from '@/i18n/i18n';
import { Card, ContentSheet, colors, layout, Screen } from '@/kit';

export default function FacilityDetailScreen() {
  const { t } = useTexts();
  const { ulid } = useTextParams('ulid');
  const { data: facility, error, refetch } = useFacility(ulid);
  return (
    <Screen key={ulid}>
      <AppHeader title={facility?.name ?? t('facilities.title')} wrapsTitle onBack={useCloseScreen()} />
      <ContentSheet keyboardAware contentStyle={layout.stack}>
        {facility ? (
          <>
            <FacilityFigures facility={facility} />
            <Card>
              <FacilityNotes facilityUlid={ulid} />
            </Card>
            <FacilityReviewForm ulid={ulid} saved={facility.my_review} />
            <DriverReviews reviews={facility.reviews} />
          </>
        ) : error ? (
          <FailedCard error={error} onRetry={refetch} />
        ) : (
          <Card>
            <ActivityIndicator color={colors.accentPurple} />
          </Card>
        )}
      </ContentSheet>
    </Screen>
  );
}
