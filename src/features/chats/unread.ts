import { useQuery } from '@tanstack/react-query';
import { apiFetch } from '@/core/api/client';
import { fetchRows } from '@/core/api/records';

type Conversation = { unread_count?: number };

/** Both lists are also what the Messages tab shows, and are asked for as often as it needs them. */
const polled = { staleTime: 10_000, refetchInterval: 20_000 };

/** Unread messages from the company and from the marketplace; 0 while neither is known. */
export function useUnreadChatCount(): number {
  const company = useQuery({
    ...polled,
    queryKey: ['chats'],
    queryFn: ({ signal }) => fetchRows<Conversation>('/api/v1/driver/chats', { signal }),
    select: (conversations) => conversations.reduce((sum, { unread_count = 0 }) => sum + unread_count, 0),
  });
  const market = useQuery({
    ...polled,
    queryKey: ['market-chats'],
    queryFn: async ({ signal }) => {
      const answer = await apiFetch<{ data?: Conversation[]; unread?: number } | undefined>(
        '/api/v1/marketplace/chats',
        { signal },
      );
      return { data: answer?.data ?? [], unread: answer?.unread ?? 0 };
    },
    select: ({ unread }) => unread,
  });
  return (company.data ?? 0) + (market.data ?? 0);
}
