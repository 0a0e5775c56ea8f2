import { useQuery } from '@tanstack/react-query';
import { apiPath } from '@/core/api/address';
import { apiFetch } from '@/core/api/client';
import { fetchListOrNone } from '@/core/api/records';
import { useWrite } from '@/core/api/useWrite';
import { commentPath, postPath } from '../forum/api';
import { forumKeys } from '../forum/keys';

/** Somebody whom the user has blocked in the forum, in a voice chat or in a marketplace chat. */
export type BlockedUser = { id: number | string; name: string };

/** An author is blocked by way of something that they wrote. */
export type AuthoredContent = { type: 'post' | 'comment'; ulid: string };

export const blockKeys = { all: ['blocks'] as const };

const MARKET_CHATS = ['market-chats'] as const;

export const fetchBlocks = (signal?: AbortSignal) =>
  fetchListOrNone<{ data: BlockedUser[] }>('/api/v1/blocks', { signal });

export const unblock = (id: BlockedUser['id']) => apiFetch(apiPath`/api/v1/blocks/${id}`, { method: 'DELETE' });

export const blockForumAuthor = ({ type, ulid }: AuthoredContent) =>
  apiFetch(`${type === 'post' ? postPath(ulid) : commentPath(ulid)}/block-author`, { method: 'POST' });

export const useBlocks = () => useQuery({ queryKey: blockKeys.all, queryFn: ({ signal }) => fetchBlocks(signal) });

export const useUnblock = () => useWrite(unblock, blockKeys.all, forumKeys.all, MARKET_CHATS);

export const useBlockForumAuthor = () => useWrite(blockForumAuthor, blockKeys.all, forumKeys.all);
