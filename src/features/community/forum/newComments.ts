import { type InfiniteData, useQueryClient } from '@tanstack/react-query';
import { useState } from 'react';
import { type RowEdit, unchanged } from '@/core/api/rowEdits';
import { useRowChange } from '@/core/api/useRowChange';
import type { SessionUser } from '@/core/session/user';
import { useSession } from '@/core/session/useSession';
import { t } from '@/i18n/i18n';
import { createComment } from './api';
import { forumKeys } from './keys';
import type { ForumComment, ForumPage } from './records';
import { myAuthorUlid, rowsOf } from './rules';

type Pages = InfiniteData<ForumPage<ForumComment>> | undefined;

/** A comment on its way, and the ulids of those that the thread held before it. */
type Waiting = { placeholder: ForumComment; earlier: Set<string> };

export const isPlaceholder = ({ ulid }: ForumComment): boolean => ulid.startsWith('temp-');

const placeholderOf = (post_ulid: string, body: string, user: SessionUser | null | undefined): ForumComment => ({
  ulid: `temp-${Date.now()}`,
  post_ulid,
  body,
  score: 0,
  my_vote: 0,
  status: 'visible',
  created_at: new Date().toISOString(),
  author: {
    user_ulid: myAuthorUlid(user) ?? 'me',
    display_name: user?.nickname || user?.name || t('forum.you'),
    avatar_url: user?.avatar_url ?? null,
    level: 1,
  },
});

/** Puts a comment after the last one that is loaded, unless a read has brought it already. */
const appendComment = (postUlid: string, comment: ForumComment): RowEdit => ({
  keys: [forumKeys.comments(postUlid)],
  apply(cached) {
    const thread = cached as Pages;
    if (!thread || rowsOf(thread.pages).some(({ ulid }) => ulid === comment.ulid)) return null;
    const last = thread.pages.length - 1;
    const pages = thread.pages.map((page, index) =>
      index === last ? { ...page, data: [...page.data, comment] } : page,
    );
    return { answer: { ...thread, pages }, undo: (later) => later };
  },
});

/**
 * Sends a post's new comments. Their placeholders are laid over the thread by `withWaiting` and never cached, so one
 * that is sent before the first page has arrived can't take that page's place.
 */
export function useCreateComment(postUlid: string) {
  const client = useQueryClient();
  const { user } = useSession();
  const [waiting, setWaiting] = useState<Waiting[]>([]);
  const { mutateAsync } = useRowChange({
    send: (body: string) => createComment(postUlid, body),
    atOnce: () => unchanged([forumKeys.comments(postUlid)]),
    answered: (comment) => appendComment(postUlid, comment),
  });
  const loaded = () => client.getQueryData<Pages>(forumKeys.comments(postUlid))?.pages;

  function send(body: string): Promise<void> {
    const earlier = new Set(rowsOf(loaded()).map(({ ulid }) => ulid));
    const entry = { placeholder: placeholderOf(postUlid, body, user), earlier };
    setWaiting((all) => [...all, entry]);
    return mutateAsync(body)
      .then(async () => {
        for (const queryKey of [forumKeys.post(postUlid), forumKeys.postsRoot])
          void client.invalidateQueries({ queryKey });
        // Without a page to hold the comment, its placeholder stays until there is one.
        if (!loaded()) await client.refetchQueries({ queryKey: forumKeys.comments(postUlid) });
      })
      .finally(() => setWaiting((all) => all.filter((other) => other !== entry)));
  }

  function withWaiting(comments: ForumComment[]): ForumComment[] {
    const hasArrived = ({ placeholder, earlier }: Waiting) =>
      comments.some(({ ulid, body }) => body === placeholder.body && !earlier.has(ulid));
    return [...comments, ...waiting.filter((entry) => !hasArrived(entry)).map(({ placeholder }) => placeholder)];
  }

  return { send, withWaiting };
}
