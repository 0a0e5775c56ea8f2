/*
 * Ties the forum's writes to the cached reads they affect. Following a post and deleting a comment
 * edit the cached row directly, while creating or deleting a post passes on the keys of the lists
 * it belongs to.
 */
import { patchRow, unchanged } from '@/core/api/rowEdits';
import { useRowChange } from '@/core/api/useRowChange';
import { useWrite } from '@/core/api/useWrite';
import { showFailure } from '@/core/form/failures';
import { useRecordWriter } from '@/core/form/useRecordWriter';
import { createPost, deleteComment, deletePost, followPost, unfollowPost } from './api';
import { forumKeys } from './keys';
import type { ForumComment, ForumPost } from './records';
import { type ContentReport, reportContent } from './reports';

const useFollowing = (ulid: string, following: boolean) =>
  useRowChange<void, unknown>({
    send: () => (following ? followPost : unfollowPost)(ulid),
    // Follow and unfollow share this name for a post and differ only in the value beside it.
    wish: () => [`follow ${ulid}`, following],
    // Edits only the post's own record. The list of followed posts is left to `refresh`, as an id
    // alone isn't enough to add a row to it.
    atOnce: () => patchRow<ForumPost>([forumKeys.post(ulid)], ulid, () => ({ following })),
    refresh: () => [forumKeys.following, forumKeys.post(ulid)],
    onError: showFailure,
  });

export const useFollowPost = (ulid: string) => useFollowing(ulid, true);
export const useUnfollowPost = (ulid: string) => useFollowing(ulid, false);

/** A post can't be changed: a form that is corrected after a lost answer publishes another one, and deletes the first. */
export const useCreatePost = () =>
  useRecordWriter(null, { create: createPost, remove: deletePost }, forumKeys.postsRoot, forumKeys.topics);

export const useDeletePost = (ulid: string) =>
  useWrite<void, unknown>(() => deletePost(ulid), forumKeys.postsRoot, forumKeys.topics, forumKeys.following);

/** Nothing changes before the answer. */
export const useDeleteComment = (postUlid: string) =>
  useRowChange({
    send: deleteComment,
    atOnce: () => unchanged([forumKeys.comments(postUlid)]),
    // The row stays in its place and is emptied, so the thread keeps a stub. `ulid` is the
    // comment's, as passed to the mutation; the hook's argument is the post's.
    answered: (_, ulid) =>
      patchRow<ForumComment>([forumKeys.comments(postUlid)], ulid, () => ({ status: 'deleted', body: '' })),
    // The post carries `comments_count`, which the edit above doesn't touch.
    refresh: () => [forumKeys.post(postUlid)],
  });

/**
 * A report without a reason sends `null` instead of leaving the member out.
 */
export const useReportContent = () =>
  useWrite(({ type, ulid, reason = null }: ContentReport) => reportContent({ type, ulid, reason }));
