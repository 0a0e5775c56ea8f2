/*
 * Takes stars, text and, where allowed, a photo for one subject, and sends them through
 * `useSubmitReview`. The fields empty as soon as the review is on its way, so a refusal has to
 * bring the entries back. If the form is still in view they return from the closure of `submit`.
 * If it was left, stars and text go through the kept reviews and `onRefusedReview`, and the photo
 * through the form's own state.
 */
import { useEffect, useState } from 'react';
import { View } from 'react-native';
import { explainFailure, showFailedWrite } from '@/core/form/failures';
import { useUnsavedWork } from '@/core/form/unsavedWork';
import { useLateFailure } from '@/core/form/useLateFailure';
import { useLeaving } from '@/core/screen/useLeaving';
import { useTexts } from '@/i18n/i18n';
import { AppText, Button, joined, layout, Stars, TextField } from '@/kit';
import { keepRefusedReview, onRefusedReview } from './keptReviews';
import { PhotoControl } from './PhotoControl';
import { useSubmitReview } from './queries';
import type { ReviewSubject } from './records';
import { ownReview } from './rules';

type LeaveReviewFormProps = { subject: ReviewSubject; allowPhoto?: boolean; onDone?: () => void };

type Entries = { rating: number; text: string; photo?: string | undefined; error?: string | undefined };

const EMPTY: Entries = { rating: 0, text: '' };

/** What the form holds once a refused review is back in it. Nothing that was entered since is lost. */
const withRefused = (refused: Entries, since: Entries): Entries => ({
  rating: since.rating || refused.rating,
  text: joined([refused.text, since.text], '\n'),
  photo: since.photo ?? refused.photo,
  error: refused.error,
});

export function LeaveReviewForm({ subject, allowPhoto = false, onDone }: LeaveReviewFormProps) {
  const { t } = useTexts();
  const { mutateAsync: submitReview, isPending } = useSubmitReview(subject);
  const sayIfLeft = useLateFailure(t('reviews.yours'));
  const [{ rating, text, photo, error }, setEntries] = useState(EMPTY);
  // Merges into the latest entries, not those of the render that made the callback. A photo picked
  // while the user typed on would otherwise undo the typing.
  const change = (part: Partial<Entries>) => setEntries((entries) => ({ ...entries, ...part }));
  useUnsavedWork(rating > 0 || text !== '');
  useLeaving(photo ? 1 : 0, false);
  // Picks up a refused review on mounting, or later while the form is up. It is handed over once,
  // so it is merged here or lost.
  useEffect(
    () =>
      onRefusedReview(subject, (review) => {
        const refused = { rating: review.rating, text: review.text ?? '' };
        setEntries((since) => withRefused(refused, since));
      }),
    [subject],
  );

  function submit() {
    // Blank text and a missing photo are left out of the input altogether. Without signal this
    // still resolves, as the review is then kept on the phone; only a refusal or a failure to keep
    // it reaches the `catch`.
    const sent = submitReview({ rating, ...(text.trim() && { text: text.trim() }), ...(photo && { photo }) });
    setEntries(EMPTY);
    onDone?.();
    return sent.catch((failure) => {
      if (sayIfLeft(failure)) {
        // The stars and the text come back through `onRefusedReview`, which brings no photo.
        setEntries((since) => ({ ...since, photo: since.photo ?? photo }));
        // Stored without its photo, for this form if it is still mounted or for the next one that
        // opens for the subject.
        return keepRefusedReview(subject, ownReview('local', { rating, text }, Date.now()));
      }
      const { text: error, banner } = explainFailure(failure, ['text'], t);
      if (banner) showFailedWrite('facilities.reviewFailedTitle', failure);
      // The user may have begun anew by now. Refused 2 stars with "Late" and a newer 4 stars with
      // "Slow" give 4 stars and both texts, the refused one first.
      setEntries((since) => withRefused({ rating, text, photo, error }, since));
    });
  }

  return (
    <View style={layout.stack} testID="leave-review">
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
