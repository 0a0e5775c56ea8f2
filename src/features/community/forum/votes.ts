/*
 * Gives and withdraws votes on posts, comments and reviews through one shared hook. A tap changes
 * the cached row at once, then the server's answer is written over it. The exported hooks differ
 * only in the cached queries they patch and the two requests they send.
 */
import type { QueryKey } from '@tanstack/react-query';
import { patchRow } from '@/core/api/rowEdits';
import { useRowChange } from '@/core/api/useRowChange';
import { showFailure } from '@/core/form/failures';
import {
  unvoteComment,
  unvotePost,
  unvoteStopReview,
  type VoteAnswer,
  voteComment,
  votePost,
  voteStopReview,
} from './api';
import { forumKeys } from './keys';
import type { Vote, Voted } from './records';

type Send = (ulid: string) => Promise<VoteAnswer>;

/** What a tap on an item's arrow asks for. */
export const toggledVote = ({ my_vote }: Voted): Vote => (my_vote === 1 ? 0 : 1);

function useVote(keys: QueryKey[], ulid: string, give: Send, withdraw: Send) {
  // Takes the old vote out of the score and puts the new one in: 5 without a vote becomes 6, and
  // withdrawing gives 6 - 1 + 0 = 5. Setting the same vote twice changes nothing.
  const setVote = (my_vote: Vote, score?: number) =>
    patchRow<Voted>(keys, ulid, (row) => ({ my_vote, score: score ?? row.score - row.my_vote + my_vote }));
  return useRowChange({
    send: (vote: Vote) => (vote === 1 ? give : withdraw)(ulid),
    wish: (vote) => [`vote ${ulid}`, vote],
    atOnce: (vote) => setVote(vote),
    answered: (answer, vote) => setVote(answer?.my_vote ?? vote, answer?.score),
    onError: showFailure,
  });
}

/** The list of followed posts is left as it is. */
export const useVotePost = (ulid: string) =>
  useVote([forumKeys.postsRoot, forumKeys.post(ulid)], ulid, votePost, unvotePost);

export const useVoteComment = (postUlid: string, ulid: string) =>
  useVote([forumKeys.comments(postUlid)], ulid, voteComment, unvoteComment);

export const useVoteStopReview = (ulid: string) =>
  useVote([forumKeys.stopReviews], ulid, voteStopReview, unvoteStopReview);
