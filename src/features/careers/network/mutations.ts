/*
 * Sends the user's changes to connections, invites and recommendations. Most of these hooks hand
 * `useWrite` the key `['connections']`, the common beginning of the keys for the requests, the
 * list, the phone statuses and the user's own recommendations. Opening a chat hands it no key, and
 * the visibility of a received recommendation has a key of its own.
 */
import { apiPath } from '@/core/api/address';
import { apiFetch } from '@/core/api/client';
import { fetchOne } from '@/core/api/records';
import { useWrite } from '@/core/api/useWrite';
import { CONNECTIONS, connectionKeys, RECEIVED_KEY } from './queries';
import type { InviteAcceptResult, Recommendation } from './records';

/**
 * For ulid `01A` and action `accept` the path is `CONNECTIONS` followed by `/01A/accept`. The ulid
 * is a request's when accepting or declining, and the other user's for a chat or a recommendation.
 */
const pathOf = (ulid: string, action: string) => CONNECTIONS + apiPath`/${ulid}/${action}`;

export const useRequestConnection = () =>
  useWrite((user: string) => apiFetch(`${CONNECTIONS}/request`, { json: { user } }), connectionKeys.root);

export const useAcceptRequest = () =>
  useWrite((ulid: string) => apiFetch(pathOf(ulid, 'accept'), { method: 'POST' }), connectionKeys.root);

export const useDeclineRequest = () =>
  useWrite((ulid: string) => apiFetch(pathOf(ulid, 'decline'), { method: 'DELETE' }), connectionKeys.root);

export const useAcceptInviteByCode = () =>
  useWrite(
    (code: string) => fetchOne<InviteAcceptResult>(apiPath`/api/v1/me/invites/${code}/accept`, { method: 'POST' }),
    connectionKeys.root,
  );

/** Gives the ulid of the conversation between the two. */
export const useOpenConnectionChat = () =>
  useWrite(async (userUlid: string) => {
    const chat = await fetchOne<{ conversation_ulid: string }>(pathOf(userUlid, 'chat'), {
      method: 'POST',
      // It only opens; another try opens the same one.
      again: 'read',
    });
    return chat.conversation_ulid;
  });

/**
 * `userUlid` goes into the path; what is left, `relation` and `text`, is the body.
 */
export const useRecommend = () =>
  useWrite(
    ({ userUlid, ...json }: Recommendation & { userUlid: string }) =>
      apiFetch(pathOf(userUlid, 'recommendation'), { method: 'PUT', json }),
    connectionKeys.root,
  );

export const setRecommendationVisibility = ({ ulid, hidden }: { ulid: string; hidden: boolean }) =>
  apiFetch(apiPath`/api/v1/personal/recommendations/${ulid}/visibility`, { json: { hidden } });

export const useRecommendationVisibility = () => useWrite(setRecommendationVisibility, RECEIVED_KEY);
