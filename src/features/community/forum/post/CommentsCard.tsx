/*
 * Draws a post's thread in a single card, from the heading down to the link for more. The loaded
 * pages are flattened into rows, `withWaiting` lays the user's unsent comments after them, and the
 * result is drawn. Loading, failure and emptiness are decided apart from the rows, so rows that
 * are there stay visible when a later read fails.
 */
import { failureText } from '@/core/form/failures';
import { FailedRead } from '@/core/screen/FailedRead';
import { FallsAlone } from '@/core/screen/FallsAlone';
import { useTexts } from '@/i18n/i18n';
import { AppText, Card, colors, FormError, layout, Skeleton, TextLink } from '@/kit';
import { useForumComments } from '../queries';
import type { ForumComment } from '../records';
import { rowsOf } from '../rules';
import { CommentRow } from './CommentRow';

type CommentsCardProps = {
  postUlid: string;
  /** Adds the user's comments that are on their way. */
  withWaiting: (loaded: ForumComment[]) => ForumComment[];
  onLongPress: (comment: ForumComment) => void;
};

export function CommentsCard({ postUlid, withWaiting, onLongPress }: CommentsCardProps) {
  const { t } = useTexts();
  // `error` serves two places: without `data` it is the failed first read, which offers a retry,
  // and after a failed further page it becomes a line under the rows.
  const { data, error, isLoading, refetch, hasNextPage, fetchNextPage, isFetchNextPageError } =
    useForumComments(postUlid);
  // Placeholders count as comments: with no loaded row and one waiting, the length is 1 and the
  // text for an empty thread is gone.
  const comments = withWaiting(rowsOf(data?.pages));
  return (
    <Card style={layout.stackXs}>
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
      {data && comments.length === 0 ? <AppText variant="caption">{t('forum.noComments')}</AppText> : null}
      {comments.map((comment, place) => (
        <FallsAlone key={comment.ulid}>
          <CommentRow
            comment={comment}
            postUlid={postUlid}
            divider={place < comments.length - 1}
            onLongPress={() => onLongPress(comment)}
          />
        </FallsAlone>
      ))}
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
    </Card>
  );
}
