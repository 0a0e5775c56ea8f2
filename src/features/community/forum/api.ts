/*
 * Holds the forum's requests as plain functions, without cache or screen state. Reads take an
 * optional signal by which the caller can cancel them; writes take none. Votes on posts, comments
 * and stop reviews share one pair of functions and differ only in the path.
 */
import { apiPath, query } from '@/core/api/address';
import { apiFetch } from '@/core/api/client';
import { createEntry, fetchBare, fetchList } from '@/core/api/records';
import type { FeedSort, ForumComment, ForumPage, ForumPost, ForumTopic, NewPost, StopReview, Voted } from './records';

const FORUM = '/api/v1/community/forum';

/**
 * `postPath('P1')` gives `/api/v1/community/forum/posts/P1`, to which the follow, comment and vote
 * requests add their endings.
 */
export const postPath = (ulid: string) => FORUM + apiPath`/posts/${ulid}`;
export const commentPath = (ulid: string) => FORUM + apiPath`/comments/${ulid}`;
/**
 * Stop reviews lie beside the forum and not under it, so this path doesn't begin with `FORUM`.
 */
const stopReviewPath = (ulid: string) => apiPath`/api/v1/community/reviews/${ulid}`;

export const fetchTopics = (signal?: AbortSignal) => fetchList<{ data: ForumTopic[] }>(`${FORUM}/topics`, { signal });

/**
 * A `null` cursor asks for the first page. An empty topic is sent as `null`, the same as no topic.
 */
export const fetchPosts = (sort: FeedSort, topic: string | null, cursor: string | null, signal?: AbortSignal) =>
  fetchList<ForumPage<ForumPost>>(`${FORUM}/posts${query({ sort, topic: topic || null, cursor })}`, { signal });

export const createPost = (json: NewPost, repeatKey: string) => createEntry(`${FORUM}/posts`, { json }, repeatKey);

export const fetchPost = (ulid: string, signal?: AbortSignal) =>
  fetchBare<ForumPost>(postPath(ulid), ({ author }) => author, { signal });

export const deletePost = (ulid: string) => apiFetch(postPath(ulid), { method: 'DELETE' });

export const fetchFollowing = (signal?: AbortSignal) =>
  fetchList<{ data: ForumPost[] }>(`${FORUM}/following`, { signal });

/**
 * Following is a state that is set and cleared at one address. Both methods are idempotent, so a
 * repeated request ends in the same state.
 */
export const followPost = (ulid: string) => apiFetch(`${postPath(ulid)}/follow`, { method: 'PUT' });
export const unfollowPost = (ulid: string) => apiFetch(`${postPath(ulid)}/follow`, { method: 'DELETE' });

export const fetchComments = (ulid: string, cursor: string | null, signal?: AbortSignal) =>
  fetchList<ForumPage<ForumComment>>(`${postPath(ulid)}/comments${query({ cursor })}`, { signal });

/**
 * The answer is the new comment itself, which gives the caller its real `ulid`.
 */
export const createComment = (ulid: string, body: string) =>
  fetchBare<ForumComment>(`${postPath(ulid)}/comments`, ({ author }) => author, { json: { body } });

export const deleteComment = (ulid: string) => apiFetch(commentPath(ulid), { method: 'DELETE' });

export const fetchRecentStopReviews = (signal?: AbortSignal) =>
  fetchList<{ data: StopReview[] }>('/api/v1/community/reviews/recent', { signal });

/**
 * The answer may be empty or hold only some of the members, so a caller needs a value of its own
 * for each one that is missing.
 */
export type VoteAnswer = Partial<Voted> | undefined;

/**
 * Puts a fixed value instead of adding to a count. There is no vote down: taking a vote back is
 * the DELETE below.
 */
const vote = (path: string) => apiFetch<VoteAnswer>(`${path}/vote`, { method: 'PUT', json: { value: 1 } });
const unvote = (path: string) => apiFetch<VoteAnswer>(`${path}/vote`, { method: 'DELETE' });

export const votePost = (ulid: string) => vote(postPath(ulid));
export const unvotePost = (ulid: string) => unvote(postPath(ulid));
export const voteComment = (ulid: string) => vote(commentPath(ulid));
export const unvoteComment = (ulid: string) => unvote(commentPath(ulid));
export const voteStopReview = (ulid: string) => vote(stopReviewPath(ulid));
export const unvoteStopReview = (ulid: string) => unvote(stopReviewPath(ulid));
