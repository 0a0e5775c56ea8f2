/*
 * Makes the marketplace chat requests: reading the list, reading a thread, sending and blocking.
 * The two reads fill in fields that the answer lacks, so the queries built on them get complete
 * records.
 */
import { apiPath } from '@/core/api/address';
import { apiFetch } from '@/core/api/client';
import { fetchListOrNone } from '@/core/api/records';
import type { MarketChatList, MarketThread } from './records';

const messagesPath = (ulid: string) => apiPath`/api/v1/marketplace/chats/${ulid}/messages`;

export async function fetchMarketChats(signal?: AbortSignal): Promise<MarketChatList> {
  const { data, unread } = await fetchListOrNone<MarketChatList>('/api/v1/marketplace/chats', { signal });
  // A missing total becomes 0, so callers can rely on a number.
  return { data, unread: unread ?? 0 };
}

export async function fetchMarketThread(ulid: string, signal?: AbortSignal): Promise<MarketThread> {
  const { data, chat } = await fetchListOrNone<MarketThread>(messagesPath(ulid), { signal });
  // Turns undefined into null, the one value that `MarketThread` allows for an absent chat.
  return { data, chat: chat ?? null };
}

export const sendMarketMessage = async (ulid: string, body: string) =>
  apiFetch<unknown>(messagesPath(ulid), { method: 'POST', json: { body } });

export const blockMarketChat = async (ulid: string) =>
  apiFetch<unknown>(apiPath`/api/v1/marketplace/chats/${ulid}/block`, { method: 'POST' });
