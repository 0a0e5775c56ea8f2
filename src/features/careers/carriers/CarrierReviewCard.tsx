/*
 * Shows the driver's own review of a carrier, or an invitation to write one, and opens the form in
 * a bottom sheet. The query decides between three states: a review, a failed read with its retry,
 * and no review. Saves under way are counted across the query client, so the buttons also stay off
 * for one that an earlier mount of this card began.
 */
import { useIsMutating } from '@tanstack/react-query';
import { useState } from 'react';
import { FailedLine, hasFailed } from '@/core/screen/FailedLine';
import { useTexts } from '@/i18n/i18n';
import { AppText, BottomSheet, Button, Card, colors, layout, Stars } from '@/kit';
import { CardSection } from '../CardSection';
import { carrierKeys, useCarrierReview } from './queries';
import { AMBER, ReviewForm } from './ReviewForm';

export function CarrierReviewCard({ carrier, name }: { carrier: string; name: string }) {
  const { t } = useTexts();
  const read = useCarrierReview(carrier);
  const review = read.data;
  const [isOpen, setIsOpen] = useState(false);
  const open = () => setIsOpen(true);
  const close = () => setIsOpen(false);
  // Publishing replaces the earlier review, so there is no form until it is known whether one exists.
  const isSaving = useIsMutating({ mutationKey: carrierKeys.review(carrier) }) > 0;
  // Undefined means not read yet, while null is the answer that no review exists. Only null, with
  // no save running, enables the button for a first review. The form is mounted only while the
  // sheet is open, so each opening starts from the review known at that time.
  const isUnknown = review === undefined || isSaving;
  return (
    <Card style={layout.stack} testID="carrier-review">
      <CardSection title={t('carrierReview.title')}>
        {review ? (
          <>
            <Stars value={review.rating} size={20} color={AMBER} />
            <AppText numberOfLines={3}>{review.text}</AppText>
            {review.hidden ? (
              <AppText variant="caption" color={colors.warning}>
                {t('carrierReview.hidden')}
              </AppText>
            ) : null}
            <Button
              variant="secondary"
              label={t('carrierReview.edit')}
              onPress={open}
              disabled={isSaving}
              testID="carrier-review-edit"
            />
          </>
        ) : hasFailed(read) ? (
          <FailedLine reads={[read]} />
        ) : (
          <>
            <AppText>{t('carrierReview.prompt', { name })}</AppText>
            <Button label={t('carrierReview.rate')} onPress={open} disabled={isUnknown} testID="carrier-review-rate" />
          </>
        )}
      </CardSection>
      <AppText variant="caption">{t('carrierReview.anonymous')}</AppText>
      <BottomSheet visible={isOpen} onClose={close} closeLabel={t('common.cancel')} testID="carrier-review-sheet">
        {isOpen ? <ReviewForm carrier={carrier} name={name} review={review ?? null} onDone={close} /> : null}
      </BottomSheet>
    </Card>
  );
}
