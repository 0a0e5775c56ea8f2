/*
 * Shows the reviews of a broker or a place and lets the user leave one. The subject is built from
 * the route's parameters and shared by the list and the form, so both speak of the same thing.
 * Contact details also come from the route and are drawn for brokers alone, while photos are
 * allowed for places alone.
 */
import { AppHeader } from '@/core/screen/AppHeader';
import { useCloseScreen } from '@/core/screen/useCloseScreen';
import { useTextParams } from '@/core/screen/useTextParams';
import { BrokerContact } from '@/features/community/reviews/BrokerContact';
import { LeaveReviewForm } from '@/features/community/reviews/LeaveReviewForm';
import type { ReviewSubject } from '@/features/community/reviews/records';
import { SubjectReviews } from '@/features/community/reviews/SubjectReviews';
import { useTexts } from '@/i18n/i18n';
import { Card, ContentSheet, layout, Screen } from '@/kit';

export default function ReviewsScreen() {
  const { t } = useTexts();
  const { type, id, name } = useTextParams('type', 'id', 'name');
  const { phone, ext, email, mc, contact } = useTextParams('phone', 'ext', 'email', 'mc', 'contact');
  const isBroker = type === 'broker';
  // Any type but `broker` counts as a place. An empty id falls back to the name, so type `broker`,
  // no id and name `A` give the subject `broker:A`.
  const subject: ReviewSubject = { type: isBroker ? 'broker' : 'place', id: id || name, name };
  // The key remounts the whole screen for another subject, so a half-written review cannot end up
  // under the wrong one.
  return (
    <Screen key={`${subject.type}:${subject.id}`}>
      <AppHeader title={name || t('reviews.title')} onBack={useCloseScreen()} />
      <ContentSheet keyboardAware contentStyle={layout.stack}>
        {isBroker ? (
          <BrokerContact contact_name={contact} mc_number={mc} phone={phone} phone_ext={ext} email={email} />
        ) : null}
        <SubjectReviews subject={subject} />
        <Card>
          <LeaveReviewForm subject={subject} allowPhoto={!isBroker} />
        </Card>
      </ContentSheet>
    </Screen>
  );
}
