/*
 * Draws what stands above and below the rows of a thread, for a list that draws the rows itself.
 * Both ends read one query result that the caller passes in: the head tells of the first read, the
 * foot of the further pages.
 */
import { failureText } from '@/core/form/failures';
import { FailedRead } from '@/core/screen/FailedRead';
import { useTexts } from '@/i18n/i18n';
import { AppText, CardSlice, colors, FormError, layout, Skeleton, spacing, TextLink } from '@/kit';
import type { useForumComments } from '../queries';

type Thread = ReturnType<typeof useForumComments>;

/** The upper end of the comments' card. */
export function CommentsHead({ thread, isEmpty }: { thread: Thread; isEmpty: boolean }) {
  // `isEmpty` comes from the caller because `thread` knows only loaded comments, not those on
  // their way.
  const { t } = useTexts();
  const { data, error, isLoading, refetch } = thread;
  return (
    <CardSlice isFirst style={[layout.stackXs, { paddingTop: spacing.screen }]}>
      <AppText variant="micro" role="heading">
        {t('forum.commentsHeader')}
      </AppText>
      {isLoading ? (
        <>
          <Skeleton width="80%" height={12} />
          <Skeleton width="60%" height={12} />
        </>
      ) : null}
      {error && !data ? <FailedRead error={error} onRetry={refetch} /> : null}
      {data && isEmpty ? <AppText variant="caption">{t('forum.noComments')}</AppText> : null}
    </CardSlice>
  );
}

/** Its lower end, with the way to the next comments. */
export function CommentsFoot({ thread }: { thread: Thread }) {
  const { t } = useTexts();
  // The failure is shown only if it came from a further page, since the head reports a failed
  // first read. The link stays beneath it as long as there is a next page, and so serves as the
  // retry.
  const { error, hasNextPage, fetchNextPage, isFetchNextPageError } = thread;
  return (
    <CardSlice isLast style={[layout.stackXs, { paddingBottom: spacing.screen }]}>
      {isFetchNextPageError ? <FormError text={failureText(error, t)} /> : null}
      {hasNextPage ? (
        <TextLink
          role="button"
          variant="label"
          color={colors.accentPurple}
          onPress={() => fetchNextPage()}
          testID="comments-load-more"
        >
          {t('forum.loadMore')}
        </TextLink>
      ) : null}
    </CardSlice>
  );
}
