import type { FeedSort } from './records';

export const forumKeys = {
  all: ['forum'] as const,
  topics: ['forum', 'topics'] as const,
  postsRoot: ['forum', 'posts'] as const,
  /** Home's: a list that somebody scrolls through is none of its business. */
  hotPosts: ['forum', 'posts', 'first hot ones'] as const,
  posts: (sort: FeedSort, topic: string | null) => ['forum', 'posts', sort, topic ?? ''] as const,
  post: (ulid: string) => ['forum', 'post', ulid] as const,
  comments: (ulid: string) => ['forum', 'comments', ulid] as const,
  following: ['forum', 'following'] as const,
  stopReviews: ['forum', 'stop-reviews'] as const,
};
