import { useMarketChats } from './market/queries';
import { useConversations } from './team/queries';
import type { ChatConversation } from './team/records';

export const unreadIn = (conversations: ChatConversation[] = []): number =>
  conversations.reduce((sum, { unread_count }) => sum + (unread_count ?? 0), 0);

/** Unread messages from the company and from the marketplace; 0 while neither is known. Keeps both lists polled. */
export function useUnreadChatCount(): number {
  const conversations = useConversations().data;
  const market = useMarketChats().data;
  return unreadIn(conversations) + (market?.unread ?? 0);
}
