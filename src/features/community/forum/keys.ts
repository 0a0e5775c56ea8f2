import type { FeedSort } from './records';

export const forumKeys = {
  all: ['forum'] as const,
  topics: ['forum', 'topics'] as const,
  postsRoot: ['forum', 'posts'] as const,
  /** Home's first page, apart from `posts`: it needn't read again all that somebody has scrolled through. */
  hotPosts: ['forum', 'posts', 'first hot ones'] as const,
  posts: (sort: FeedSort, topic: string | null) => ['forum', 'posts', sort, topic ?? ''] as const,
  post: (ulid: string) => ['forum', 'post', ulid] as const,
  comments: (ulid: string) => ['forum', 'comments', ulid] as const,
  following: ['forum', 'following'] as const,
  stopReviews: ['forum', 'stop-reviews'] as const,
};
