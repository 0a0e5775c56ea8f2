/*
 * Turns the chats of either source into rows of one shape, a `ulid` and a function that draws the
 * row, and hands them to a single list. Chats that aren't read yet give no rows, just like an
 * empty answer or a search without hits. The component for the empty list therefore looks at the
 * same read again, to tell loading or failure from having nothing to show.
 */
import type { ReactElement } from 'react';
import { View } from 'react-native';
import { List } from '@/core/screen/List';
import { Unread } from '@/core/screen/Unread';
import { usePullRefresh } from '@/core/screen/usePullRefresh';
import { useRouter } from '@/core/screen/useRouter';
import { useMeansNone } from '@/core/session/useMeansNone';
import { useTexts } from '@/i18n/i18n';
import {
  Button,
  Card,
  CardSlice,
  colors,
  EmptyState,
  joined,
  layout,
  MessageCirclePlus,
  Skeleton,
  Store,
  tabBarClearance,
} from '@/kit';
import { useMarketChats } from '../market/queries';
import type { MarketChat } from '../market/records';
import { chatKeys, useConversations } from '../team/queries';
import type { ChatConversation } from '../team/records';
import { ConversationRow, MarketChatRow } from './ChatRows';
import { matches, type Segment } from './segments';

type ChatListProps = {
  segment: Exclude<Segment, 'notifications'>;
  search: string;
  /** Scrolls with the chats, above them. */
  header: ReactElement;
  onNew: () => void;
  onOpen: (ulid: string) => void;
};

/**
 * Whether a row is the last is known only when the list draws it, so `draw` is told then.
 */
type Row = { ulid: string; draw: (isLast: boolean) => ReactElement };

/** The chats with the company or those of the marketplace, in one list: the search above it stays as it is. */
export function ChatList({ segment, search, header, onNew, onOpen }: ChatListProps) {
  const router = useRouter();
  const openMarketChat = (ulid: string) => router.push({ pathname: '/chats/market/[ulid]', params: { ulid } });
  // Both sources are read whichever segment is chosen, because hooks must run in the same order on
  // every render.
  const company = useConversations().data;
  const market = useMarketChats().data?.data;
  const isCompany = segment === 'company';
  // Company chats open through the caller's `onOpen`, market chats through the router here.
  const rows = isCompany ? companyRows(company, search, onOpen) : marketRows(market, search, openMarketChat);
  return (
    <List
      {...usePullRefresh()}
      isGapless
      isReordered
      topInset={0}
      bottomInset={tabBarClearance}
      data={rows}
      keyExtractor={({ ulid }) => ulid}
      filter={`${segment} ${search}`}
      ListHeaderComponent={header}
      ListEmptyComponent={isCompany ? <NoCompanyChats onNew={onNew} /> : <NoMarketChats />}
      renderItem={({ item, index }) => {
        // `index` counts the filtered rows, so the last hit of a search closes the card too.
        const isLast = index === rows.length - 1;
        return (
          <CardSlice key={item.ulid} isFirst={index === 0} isLast={isLast}>
            {item.draw(isLast)}
          </CardSlice>
        );
      }}
      testID={rows.length === 0 ? undefined : isCompany ? 'chats-list' : 'market-chats-list'}
    />
  );
}

/**
 * The default covers chats that aren't read yet: undefined becomes an empty list, and the empty
 * component takes over.
 */
const companyRows = (chats: ChatConversation[] = [], search: string, onOpen: (ulid: string) => void): Row[] =>
  chats
    .filter(({ name }) => matches(name, search))
    .map((chat) => ({
      ulid: chat.ulid,
      draw: (isLast) => <ConversationRow conversation={chat} isLast={isLast} onPress={() => onOpen(chat.ulid)} />,
    }));

/**
 * Title and counterpart are searched as one text, so a hit in either keeps the chat.
 */
const marketRows = (chats: MarketChat[] = [], search: string, onOpen: (ulid: string) => void): Row[] =>
  chats
    .filter(({ title, counterpart }) => matches(joined([title, counterpart], ' '), search))
    .map((chat) => ({
      ulid: chat.ulid,
      draw: (isLast) => <MarketChatRow chat={chat} isLast={isLast} onPress={() => onOpen(chat.ulid)} />,
    }));

function NoCompanyChats({ onNew }: { onNew: () => void }) {
  const { t } = useTexts();
  const read = useConversations();
  // Some errors mean that there are no company chats, not that the read failed. The empty state
  // then shows although there is no data.
  const isNone = useMeansNone(read.error, chatKeys.all);
  if (!read.data && !isNone) {
    return (
      <Unread read={read}>
        <LoadingRows />
      </Unread>
    );
  }
  // Also reached when chats exist but the search matches none of them.
  return (
    <EmptyState
      icon={<MessageCirclePlus size={24} color={colors.muted3} />}
      title={t('chats.empty')}
      message={t('chats.emptyHint')}
      action={<Button label={t('chats.new')} onPress={onNew} testID="chats-empty-new" />}
    />
  );
}

/**
 * Four rows stand in for the chats; the numbers are only keys.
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

function NoMarketChats() {
  const { t } = useTexts();
  const router = useRouter();
  const read = useMarketChats();
  // No error counts as having none here: without data it is always `Unread` that shows.
  if (!read.data) {
    return (
      <Unread read={read}>
        <Card>
          <Skeleton width="60%" height={14} />
        </Card>
      </Unread>
    );
  }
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
