import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { explainInDialog } from '@/core/form/failures';
import { useUnsavedWork } from '@/core/form/unsavedWork';
import { useTexts } from '@/i18n/i18n';
import { AppText, Button, Stars, spacing, TextField } from '@/kit';
import { onRefusedReview } from './keptReviews';
import { PhotoControl } from './PhotoControl';
import { useSubmitReview } from './queries';
import type { ReviewSubject } from './records';

type LeaveReviewFormProps = { subject: ReviewSubject; allowPhoto?: boolean; onDone?: () => void };

type Entries = { rating: number; text: string; photo?: string | undefined; error?: string | undefined };

const EMPTY: Entries = { rating: 0, text: '' };

/** Brings a refused review back to the form, and spares what was entered since. */
const returning =
  ({ rating, text, photo, error }: Entries) =>
  (since: Entries): Entries => ({
    rating: since.rating || rating,
    text: [text, since.text].filter(Boolean).join('\n'),
    photo: since.photo ?? photo,
    error,
  });

export function LeaveReviewForm({ subject, allowPhoto = false, onDone }: LeaveReviewFormProps) {
  const { t } = useTexts();
  const { mutateAsync: submitReview, isPending } = useSubmitReview(subject);
  const [{ rating, text, photo, error }, setEntries] = useState(EMPTY);
  const change = (part: Partial<Entries>) => setEntries((entries) => ({ ...entries, ...part }));
  useUnsavedWork(rating > 0 || text !== '' || photo !== undefined);
  useEffect(
    () =>
      onRefusedReview(subject, (review) => setEntries(returning({ rating: review.rating, text: review.text ?? '' }))),
    [subject],
  );

  function submit() {
    const sent = submitReview({ rating, ...(text.trim() && { text: text.trim() }), ...(photo && { photo }) });
    setEntries(EMPTY);
    onDone?.();
    return sent.catch((failure) => {
      const errors = explainInDialog(failure, ['text'], t, 'facilities.reviewFailedTitle');
      setEntries(returning({ rating, text, photo, error: errors.text }));
    });
  }

  return (
    <View style={styles.form} testID="leave-review">
      <AppText variant="label">{t('reviews.yours')}</AppText>
      <Stars value={rating} onChange={(stars) => change({ rating: stars })} size={30} />
      <TextField
        multiline
        aria-label={t('reviews.yours')}
        placeholder={t('reviews.placeholder')}
        value={text}
        onChangeText={(typed) => change({ text: typed, error: undefined })}
        error={error}
        testID="review-text"
      />
      {allowPhoto ? <PhotoControl photo={photo} onChange={(picked) => change({ photo: picked })} /> : null}
      <Button
        label={t('reviews.submit')}
        onPress={submit}
        disabled={rating === 0}
        loading={isPending}
        testID="review-submit"
      />
    </View>
  );
}

const styles = StyleSheet.create({ form: { gap: spacing.md } });
