import { type QueryClient, useMutation, useMutationState, useQuery, useQueryClient } from '@tanstack/react-query';
import { failureText } from '@/core/form/failures';
import { t } from '@/i18n/i18n';
import { joined } from '@/kit';
import { showDialog } from '@/platform/ui/dialogs';
import { fetchReviews } from './api';
import { useKeptReview } from './keptReviews';
import type { Review, ReviewInput, ReviewSubject, ReviewSummary } from './records';
import { isKept, ownReview, withOwnReview } from './rules';
import { sendKeptReview, submitReview } from './sending';

export const reviewKeys = { subject: ({ type, id }: ReviewSubject) => ['reviews', type, id] as const };

/** The server's copy shows at once; a read that began before it was there must not take it away again. */
function showSent(client: QueryClient, subject: ReviewSubject, review: Review): void {
  if (isKept(review)) return;
  const queryKey = reviewKeys.subject(subject);
  void client.cancelQueries({ queryKey }).then(() => client.invalidateQueries({ queryKey }));
  client.setQueryData<ReviewSummary>(queryKey, (summary) => summary && withOwnReview(summary, review));
}

function sayRefused({ name }: ReviewSubject, failure: unknown): void {
  const message = joined([name, failureText(failure, t)], '\n');
  showDialog({ title: t('facilities.reviewFailedTitle'), message });
}

/** The server's summary, with the user's review laid over it while that is on its way or waits on the phone. */
export function useReviews(subject: ReviewSubject) {
  const client = useQueryClient();
  const queryKey = reviewKeys.subject(subject);
  const kept = useKeptReview(subject);
  const { data, error, refetch } = useQuery({
    queryKey,
    queryFn: async ({ signal }) => {
      const summary = await fetchReviews(subject, signal);
      sendKeptReview(subject)?.then(
        (review) => showSent(client, subject, review),
        (failure) => sayRefused(subject, failure),
      );
      return summary;
    },
    // While a review waits, every look at the subject is a chance to send it.
    staleTime: kept ? 0 : 60_000,
    retry: false,
  });
  const onItsWay = useMutationState({
    filters: { mutationKey: queryKey, status: 'pending' },
    select: ({ state }) => ownReview('local', state.variables as ReviewInput, state.submittedAt),
  }).at(-1);
  const own = onItsWay ?? kept;
  return { summary: own ? withOwnReview(data, own) : data, error: data ? null : error, refetch };
}

/** Fails when the server refuses the review, or the phone can't keep it. */
export function useSubmitReview(subject: ReviewSubject) {
  const client = useQueryClient();
  const queryKey = reviewKeys.subject(subject);
  return useMutation({
    mutationKey: queryKey,
    mutationFn: (input: ReviewInput) => submitReview(subject, input),
    onSuccess: (review) => showSent(client, subject, review),
    onError: () => void client.invalidateQueries({ queryKey }),
  });
}
