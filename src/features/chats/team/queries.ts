import { type QueryClient, queryOptions, useQuery, useQueryClient } from '@tanstack/react-query';
import { useEffect, useRef } from 'react';
import { LIST_POLLING, THREAD_POLLING } from '../polling';
import { fetchChatContacts, fetchConversations, fetchMessages, markConversationRead } from './api';

export const chatKeys = {
  /** The root, and also the key of the list of conversations. */
  all: ['chats'] as const,
  contacts: ['chats', 'contacts'] as const,
  thread: (ulid: string) => ['chats', ulid, 'messages'] as const,
};

export const useConversations = () =>
  useQuery({ ...LIST_POLLING, queryKey: chatKeys.all, queryFn: ({ signal }) => fetchConversations(signal) });

/** The list alone: the key above the threads would have them read again too, and a long one is large. */
export const refreshConversations = (client: QueryClient) =>
  void client.invalidateQueries({ queryKey: chatKeys.all, exact: true });

export const useChatContacts = () =>
  useQuery({ queryKey: chatKeys.contacts, queryFn: ({ signal }) => fetchChatContacts(signal), staleTime: 60_000 });

const threadQuery = (ulid: string) =>
  queryOptions({ queryKey: chatKeys.thread(ulid), queryFn: ({ signal }) => fetchMessages(ulid, signal) });

export const useMessages = (ulid: string) =>
  useQuery({ ...threadQuery(ulid), ...THREAD_POLLING, enabled: ulid !== '' });

/** For the touch that opens a thread: its messages travel while the finger is down and the screen is being built. */
export function usePrefetchMessages(): (ulid: string) => void {
  const client = useQueryClient();
  return (ulid) => void client.prefetchQuery(threadQuery(ulid));
}

/** Reports the conversation as read once for each opening, as soon as it is `ready`. */
export function useMarkConversationRead(ulid: string, ready: boolean): void {
  const client = useQueryClient();
  const reported = useRef('');
  useEffect(() => {
    if (!ulid || !ready || reported.current === ulid) return;
    reported.current = ulid;
    void markConversationRead(ulid).then(() => refreshConversations(client));
  }, [client, ulid, ready]);
}
