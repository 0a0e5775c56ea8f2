/*
 * Shows one facility: its figures, notes, the driver's own review and the reviews of others. A
 * single read by `ulid` feeds the title and the cards, and until it has data the sheet shows the
 * state of the read instead. The notes get only the `ulid`, not the facility that was read.
 */
import { AppHeader } from '@/core/screen/AppHeader';
import { Unread } from '@/core/screen/Unread';
import { useCloseScreen } from '@/core/screen/useCloseScreen';
import { useTextParams } from '@/core/screen/useTextParams';
import { DriverReviews } from '@/features/community/facilities/DriverReviews';
import { FacilityFigures } from '@/features/community/facilities/FacilityFigures';
import { FacilityReviewForm } from '@/features/community/facilities/FacilityReviewForm';
import { useFacility } from '@/features/community/facilities/queries';
import { FacilityNotes } from '@/features/community/facilities/tips/FacilityNotes';
import { useTexts } from '@/i18n/i18n';
import { Card, ContentSheet, layout, Screen } from '@/kit';

export default function FacilityDetailScreen() {
  const { t } = useTexts();
  const { ulid } = useTextParams('ulid');
  const read = useFacility(ulid);
  const { data: facility } = read;
  // The key remounts the whole screen when `ulid` changes, so text typed into the review form for
  // one facility can't carry over to the next. The hooks above sit outside the key and simply run
  // again with the new `ulid`.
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
        ) : (
          <Unread read={read} />
        )}
      </ContentSheet>
    </Screen>
  );
}
