import { type QueryClient, useMutation, useQuery, useQueryClient } from '@tanstack/react-query';
import { useWrite } from '@/core/api/useWrite';
import { LIST_POLLING, THREAD_POLLING } from '../polling';
import { blockMarketChat, fetchMarketChats, fetchMarketThread, sendMarketMessage } from './api';

export const marketChatKeys = {
  /** The root, and also the key of the list. */
  all: ['market-chats'] as const,
  thread: (ulid: string) => ['market-chats', ulid] as const,
};

/** The list alone: a thread that refreshed itself too would never come to rest. */
const refreshList = (client: QueryClient) =>
  void client.invalidateQueries({ queryKey: marketChatKeys.all, exact: true });

export const useMarketChats = () =>
  useQuery({ ...LIST_POLLING, queryKey: marketChatKeys.all, queryFn: ({ signal }) => fetchMarketChats(signal) });

/** No request marks a thread as read. The server may do so when it hands one out, so the list is fetched after it. */
export const useMarketThread = (ulid: string) =>
  useQuery({
    ...THREAD_POLLING,
    queryKey: marketChatKeys.thread(ulid),
    queryFn: async ({ signal, client }) => {
      const thread = await fetchMarketThread(ulid, signal);
      refreshList(client);
      return thread;
    },
    enabled: ulid !== '',
  });

export function useSendMarketMessage(ulid: string) {
  const client = useQueryClient();
  return useMutation({
    mutationFn: (body: string) => sendMarketMessage(ulid, body),
    onSettled: () => {
      void client.invalidateQueries({ queryKey: marketChatKeys.thread(ulid) });
      refreshList(client);
    },
  });
}

export const useBlockMarketChat = (ulid: string) =>
  useWrite<void, unknown>(() => blockMarketChat(ulid), marketChatKeys.all);
