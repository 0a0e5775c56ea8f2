/*
 * Plays the exercises due for review, or shows why there are none to play.
 */
import { useCloseScreen } from '@/core/screen/useCloseScreen';
import { useAcademyReview } from '@/features/academy/data/queries';
import { LessonPlayer } from '@/features/academy/player/LessonPlayer';
import { NoRun } from '@/features/academy/player/NoRun';
import { usePlayableSet } from '@/features/academy/player/usePlayableSet';
import { useTexts } from '@/i18n/i18n';
import { RotateCcw } from '@/kit';

export default function AcademyReviewScreen() {
  const { t } = useTexts();
  const close = useCloseScreen();
  const read = useAcademyReview();
  // Without a set there is no run, be it for loading, failure or an empty review. The player
  // therefore starts only with exercises at hand, and the rest is left to `NoRun`.
  const set = usePlayableSet(read.data);
  if (set) return <LessonPlayer mode="review" title={t('academy.review')} exercises={set.exercises} onClose={close} />;
  return (
    <NoRun
      read={read}
      icon={RotateCcw}
      emptyTitle={t('academy.reviewNone')}
      onClose={close}
      loadingTestID="academy-review-loading"
    />
  );
}
