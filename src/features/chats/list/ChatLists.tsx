/*
 * Shows the company's chats and those of the marketplace as two separate cards. Both go through
 * the same states in the same order: without data the loading or failed read, then an empty state
 * if the search leaves nothing, then the rows. The search text comes from the caller, and the
 * filtering is done here on what has been read.
 */
import { StyleSheet, View } from 'react-native';
import { FallsAlone } from '@/core/screen/FallsAlone';
import { Unread } from '@/core/screen/Unread';
import { useRouter } from '@/core/screen/useRouter';
import { useTexts } from '@/i18n/i18n';
import { Button, Card, colors, EmptyState, joined, layout, MessageCirclePlus, Skeleton, Store, spacing } from '@/kit';
import { useMarketChats } from '../market/queries';
import { useConversations } from '../team/queries';
import { ConversationRow, MarketChatRow } from './ChatRows';
import { matches } from './segments';

type CompanyChatsProps = { search: string; onNew: () => void; onOpen: (ulid: string) => void };

export function CompanyChats({ search, onNew, onOpen }: CompanyChatsProps) {
  const { t } = useTexts();
  const read = useConversations();
  const { data } = read;
  // Asks for the data and not for the state of the read, so chats that are at hand stay on screen
  // whatever else the read reports.
  if (!data) {
    return (
      <Unread read={read}>
        <LoadingRows />
      </Unread>
    );
  }
  const found = data.filter(({ name }) => matches(name, search));
  // Covers both an account without chats and a search without hits; the two look the same.
  if (found.length === 0) {
    return (
      <EmptyState
        icon={<MessageCirclePlus size={24} color={colors.muted3} />}
        title={t('chats.empty')}
        message={t('chats.emptyHint')}
        action={<Button label={t('chats.new')} onPress={onNew} testID="chats-empty-new" />}
      />
    );
  }
  // Filtering keeps the same objects, so comparing with `found.at(-1)` by identity finds the last
  // row. The key sits on the wrapper, as that is the outermost element of each row.
  return (
    <Card padded={false} style={styles.list} testID="chats-list">
      {found.map((conversation) => (
        <FallsAlone key={conversation.ulid}>
          <ConversationRow
            conversation={conversation}
            isLast={conversation === found.at(-1)}
            onPress={() => onOpen(conversation.ulid)}
          />
        </FallsAlone>
      ))}
    </Card>
  );
}

/**
 * Stands in for the rows until there is data: four lines, each with a round picture of 44 and two
 * bars of text.
 */
const LoadingRows = () => (
  <Card style={layout.stackWide}>
    {[1, 2, 3, 4].map((row) => (
      <View key={row} style={layout.row}>
        <Skeleton width={44} height={44} radius={22} />
        <View style={[layout.fill, layout.stackSm]}>
          <Skeleton width="45%" height={14} />
          <Skeleton width="70%" height={11} />
        </View>
      </View>
    ))}
  </Card>
);

/**
 * Opens its chats through the router itself, where `CompanyChats` leaves that to its caller.
 */
export function MarketChats({ search }: { search: string }) {
  const { t } = useTexts();
  const router = useRouter();
  const read = useMarketChats();
  const { data } = read;
  if (!data) {
    return (
      <Unread read={read}>
        <Card>
          <Skeleton width="60%" height={14} />
        </Card>
      </Unread>
    );
  }
  // The chats are in a `data` field inside the answer, hence `data.data`. Title and counterpart
  // are joined, so the search finds a chat by either.
  const found = data.data.filter(({ title, counterpart }) => matches(joined([title, counterpart], ' '), search));
  if (found.length === 0) {
    const openMarket = () => router.push('/(tabs)/market');
    return (
      <EmptyState
        icon={<Store size={24} color={colors.muted3} />}
        title={t('chats.marketEmpty')}
        message={t('chats.marketEmptyHint')}
        action={
          <Button variant="secondary" label={t('chats.openMarket')} onPress={openMarket} testID="chats-open-market" />
        }
      />
    );
  }
  return (
    <Card padded={false} style={styles.list} testID="market-chats-list">
      {found.map((chat) => (
        <FallsAlone key={chat.ulid}>
          <MarketChatRow
            chat={chat}
            isLast={chat === found.at(-1)}
            onPress={() => router.push({ pathname: '/chats/market/[ulid]', params: { ulid: chat.ulid } })}
          />
        </FallsAlone>
      ))}
    </Card>
  );
}

/**
 * The card is drawn without its own padding, so the space at the sides is given back here.
 */
const styles = StyleSheet.create({
  list: { paddingHorizontal: spacing.screen },
});
