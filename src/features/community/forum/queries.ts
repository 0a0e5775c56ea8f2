/*
 * Holds the read queries of the forum, each pairing a key from `forumKeys` with its fetch. The
 * feed and the comments are read page by page with a cursor, the rest in one go. React Query's
 * `signal` is handed on to each fetch, so that a read can be cancelled.
 */
import { useInfiniteQuery, useQuery } from '@tanstack/react-query';
import { asFeed } from '@/core/api/feeds';
import { byCursor } from '@/core/api/records';
import { fetchComments, fetchFollowing, fetchPost, fetchPosts, fetchRecentStopReviews, fetchTopics } from './api';
import { forumKeys } from './keys';
import type { FeedSort } from './records';

export const useForumTopics = () =>
  useQuery({ queryKey: forumKeys.topics, queryFn: ({ signal }) => fetchTopics(signal), staleTime: 300_000 });

/**
 * Sort and topic are both in the key, so each combination keeps its own pages.
 */
export const useForumFeed = (sort: FeedSort, topic: string | null) =>
  useInfiniteQuery({
    queryKey: forumKeys.posts(sort, topic),
    queryFn: ({ pageParam, signal }) => fetchPosts(sort, topic, pageParam, signal),
    ...byCursor,
    ...asFeed,
  });

/** For Home. */
export const useHotPosts = () =>
  useQuery({ queryKey: forumKeys.hotPosts, queryFn: ({ signal }) => fetchPosts('hot', null, null, signal) });

/**
 * An empty ulid sends no request, which lets a caller run the hook before it has one.
 */
export const useForumPost = (ulid: string) =>
  useQuery({ queryKey: forumKeys.post(ulid), queryFn: ({ signal }) => fetchPost(ulid, signal), enabled: ulid !== '' });

export const useForumFollowing = () =>
  useQuery({ queryKey: forumKeys.following, queryFn: ({ signal }) => fetchFollowing(signal) });

export const useForumComments = (ulid: string) =>
  useInfiniteQuery({
    queryKey: forumKeys.comments(ulid),
    queryFn: ({ pageParam, signal }) => fetchComments(ulid, pageParam, signal),
    ...byCursor,
    enabled: ulid !== '',
    // Without the `staleTime` of `asFeed`: new comments come at the end, so an open thread is read whole.
    meta: asFeed.meta,
  });

/**
 * Read again after a minute at the earliest, against five minutes for the topics.
 */
export const useRecentStopReviews = () =>
  useQuery({
    queryKey: forumKeys.stopReviews,
    queryFn: ({ signal }) => fetchRecentStopReviews(signal),
    staleTime: 60_000,
  });
