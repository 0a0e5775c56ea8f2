import { type QueryClient, queryOptions, useQuery, useQueryClient } from '@tanstack/react-query';
import { useEffect, useRef } from 'react';
import { parseDate } from '@/kit';
import { withTimeLimit } from '@/platform/timeLimit';
import { LIST_POLLING, THREAD_POLLING } from '../polling';
import { fetchChatContacts, fetchConversations, fetchMessages, markConversationRead } from './api';
import type { ChatConversation, ChatMessage } from './records';

const LIST_MS = 2_000;

export const chatKeys = {
  /** The root, and also the key of the list of conversations. */
  all: ['chats'] as const,
  contacts: ['chats', 'contacts'] as const,
  thread: (ulid: string) => ['chats', ulid, 'messages'] as const,
};

export const useConversations = () =>
  useQuery({ ...LIST_POLLING, queryKey: chatKeys.all, queryFn: ({ signal }) => fetchConversations(signal) });

export const useChatContacts = () =>
  useQuery({ queryKey: chatKeys.contacts, queryFn: ({ signal }) => fetchChatContacts(signal), staleTime: 60_000 });

const threadQuery = (ulid: string) =>
  queryOptions({
    ...THREAD_POLLING,
    queryKey: chatKeys.thread(ulid),
    queryFn: ({ signal }) => fetchMessages(ulid, signal),
  });

export const useMessages = (ulid: string) => useQuery({ ...threadQuery(ulid), enabled: ulid !== '' });

/** For the tap that opens a thread: its newest messages travel while the screen is being built. */
export function usePrefetchMessages(): (ulid: string) => void {
  const client = useQueryClient();
  return (ulid) => void client.prefetchQuery({ ...threadQuery(ulid), staleTime: 0 });
}

/** Whether a thread holds the last message that the list of chats tells of. False also when the list is late. */
async function holdsNewest(client: QueryClient, ulid: string): Promise<boolean> {
  const read = client.refetchQueries({ queryKey: chatKeys.all, exact: true }, { throwOnError: true });
  const isListed = await withTimeLimit(
    read.then(() => true),
    LIST_MS,
  );
  const chat = client.getQueryData<ChatConversation[]>(chatKeys.all)?.find((other) => other.ulid === ulid);
  const messages = client.getQueryData<ChatMessage[]>(chatKeys.thread(ulid)) ?? [];
  const timeOf = (text: string | null | undefined) => parseDate(text ?? '')?.getTime();
  return isListed !== null && messages.some(({ sent_at }) => timeOf(sent_at) === timeOf(chat?.last_at));
}

/** Reports the conversation as read once for each opening, as soon as it is `ready`. */
export function useMarkConversationRead(ulid: string, ready: boolean): void {
  const client = useQueryClient();
  const reported = useRef('');
  useEffect(() => {
    if (!ulid || !ready || reported.current === ulid) return;
    reported.current = ulid;
    void markConversationRead(ulid).then(async () => {
      // The report also covers messages that came after the thread was read, so the thread is read again to show them.
      // One that holds them already may be long, and isn't read twice for one opening.
      if (!(await holdsNewest(client, ulid))) void client.invalidateQueries({ queryKey: chatKeys.thread(ulid) });
    });
  }, [client, ulid, ready]);
}
