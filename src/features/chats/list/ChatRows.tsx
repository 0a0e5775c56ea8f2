/*
 * Maps three kinds of records, company chats, market chats and contacts, onto one row layout. Each
 * exported row only picks the picture, the texts, the time and the unread count; `ChatRow` decides
 * how they look. The place in the list and the press are passed through untouched.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useTimeAgo } from '@/core/screen/useNow';
import { useTexts } from '@/i18n/i18n';
import { AppText, Avatar, CountPill, colors, layout, spacing, Touchable } from '@/kit';
import { Picture } from '@/platform/ui/Picture';
import type { MarketChat } from '../market/records';
import { roleLabel } from '../roles';
import type { ChatContact, ChatConversation } from '../team/records';

/**
 * What the surrounding list knows and the record doesn't.
 */
type Placed = { isLast: boolean; onPress: () => void };

/**
 * The role fills the second line while there is no last message. Only null or undefined falls back
 * to it; an empty message stays empty.
 */
export function ConversationRow({ conversation, ...placed }: Placed & { conversation: ChatConversation }) {
  const { t } = useTexts();
  const { ulid, name, avatar_url, online } = conversation;
  return (
    <ChatRow
      {...placed}
      picture={<Avatar name={name} uri={avatar_url} online={online} testID={`chat-avatar-${ulid}`} />}
      name={name}
      text={conversation.last_message ?? roleLabel(conversation.role, t)}
      at={conversation.last_at}
      unread={conversation.unread_count ?? 0}
      testID={`chat-${ulid}`}
    />
  );
}

/**
 * The picture is the item's cover if there is one, else an avatar named after the counterpart, or
 * after the title when there is no counterpart.
 */
export function MarketChatRow({ chat, ...placed }: Placed & { chat: MarketChat }) {
  const { t } = useTexts();
  const { counterpart, title, cover_url } = chat;
  return (
    <ChatRow
      {...placed}
      picture={
        cover_url ? <Picture uri={cover_url} style={styles.cover} /> : <Avatar name={counterpart ?? title ?? ''} />
      }
      name={counterpart ?? ''}
      about={`${t(chat.role === 'seller' ? 'chats.yourItem' : 'chats.aboutItem')} ${title ?? ''}`}
      text={chat.last_message ?? ''}
      at={chat.last_at}
      unread={chat.unread_count}
      testID={`market-chat-${chat.ulid}`}
    />
  );
}

/**
 * Passes neither a time nor a count, so the row shows no time and is drawn as read.
 */
export function ContactRow({ contact, ...placed }: Placed & { contact: ChatContact }) {
  const { t } = useTexts();
  const { ulid, name, avatar_url, online, role } = contact;
  return (
    <ChatRow
      {...placed}
      picture={<Avatar name={name} uri={avatar_url} online={online} />}
      name={name}
      text={roleLabel(role, t)}
      testID={`contact-${ulid}`}
    />
  );
}

type ChatRowProps = Placed & {
  picture: ReactNode;
  name: string;
  about?: string;
  text: string;
  at?: string | null;
  unread?: number;
  testID: string;
};

function ChatRow({ picture, name, about, text, at, unread = 0, isLast, onPress, testID }: ChatRowProps) {
  // Called even without `at`, since a hook can't be skipped; the result is shown only where there
  // is a time.
  const time = useTimeAgo(at);
  // Unread chats stand out by colour: with a count of 2 the time is purple and the text in ink,
  // with 0 both are muted. The last row has no rule below it.
  return (
    <Touchable onPress={onPress} style={[layout.row, styles.row, !isLast && layout.ruleBelow]} testID={testID}>
      {picture}
      <View style={layout.texts}>
        <View style={layout.rowSm}>
          <AppText variant="bodyStrong" numberOfLines={1} style={layout.fill}>
            {name}
          </AppText>
          {at ? (
            <AppText variant="caption" color={unread > 0 ? colors.accentPurple : colors.muted}>
              {time}
            </AppText>
          ) : null}
        </View>
        {about ? (
          <AppText variant="caption" color={colors.accentPurple} numberOfLines={1}>
            {about}
          </AppText>
        ) : null}
        <View style={layout.rowSm}>
          <AppText color={unread > 0 ? colors.ink : colors.muted} numberOfLines={1} style={layout.fill}>
            {text}
          </AppText>
          <CountPill count={unread} color={colors.accentPurple} />
        </View>
      </View>
    </Touchable>
  );
}

/**
 * A radius of 10 makes the cover a rounded square; a circle of this size would take 22.
 */
const styles = StyleSheet.create({
  row: { paddingVertical: spacing.md },
  cover: { width: 44, height: 44, borderRadius: 10 },
});
