/*
 * Shows one market conversation, keyed by its ulid so that another one in the same screen starts
 * with fresh state.
 */
import { useTextParams } from '@/core/screen/useTextParams';
import { MarketConversation } from '@/features/chats/market/MarketConversation';
import { Screen } from '@/kit';

export default function MarketChatScreen() {
  const { ulid } = useTextParams('ulid');
  return (
    <Screen>
      <MarketConversation key={ulid} ulid={ulid} />
    </Screen>
  );
}
