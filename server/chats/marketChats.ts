/*
 * Keeps the marketplace conversations and holds the rules for writing in them. A first message
 * about an item comes in through `messageSeller`, which finds or opens the conversation, and both
 * it and later replies pass through `writeInMarketChat`, where blocks are checked and the other
 * side is notified.
 */
import { randomUUID } from 'node:crypto';
import { type Person, userUlid } from '../account/people';
import { findPerson, type State } from '../account/state';
import { hasEitherBlocked } from '../community/members';
import { kept } from '../http/kept';
import { forbidden } from '../http/refusal';
import { notify } from '../notifications/notices';
import type { ChatItem, MarketConversation, Party, Side } from './records';
import { sampleMarketChats } from './sampleMarketChats';

export const marketConversations = kept(sampleMarketChats);

export const otherSide = (side: Side): Side => (side === 'buyer' ? 'seller' : 'buyer');

export const partyOn = (chat: MarketConversation, side: Side): Party =>
  side === 'buyer' ? chat.buyer : chat.item.seller;

/** Adds a message, and tells the other side of it. */
export function writeInMarketChat(state: State, chat: MarketConversation, from: Side, body: string) {
  const [buyer = '', seller = ''] = [chat.buyer, chat.item.seller].map(({ id }) => (id ? userUlid({ id }) : ''));
  // Checked before the push, so a refused message is neither stored nor announced. Two kinds of
  // block count: one on this chat, and one between the two people.
  if (chat.blockedBy || hasEitherBlocked(state, buyer, seller))
    throw forbidden('You can no longer write in this chat.');
  const message = { ulid: randomUUID(), from, body, sent_at: new Date().toISOString(), read: false };
  chat.messages.push(message);
  // A party without an account has a null id. When no person is found the message is still stored,
  // just without a notice.
  const reader = findPerson(state, partyOn(chat, otherSide(from)).id ?? undefined);
  if (reader) notify(state, reader, 'market_chat_message', partyOn(chat, from).name, body, { ulid: chat.ulid });
  return message;
}

/** A buyer's message about an item opens their conversation about it, or continues it. Answers with its ulid. */
export function messageSeller(state: State, buyer: Person, item: ChatItem, body: string): string {
  if (item.seller.id === buyer.id) throw forbidden('You cannot write to yourself.');
  const chats = marketConversations(state);
  // Items with a ulid are the same if kind and ulid agree. Without one the seller decides: two
  // `driver` items with null ulids from sellers 5 and 7 are two conversations.
  const isSame = (other: ChatItem) =>
    other.kind === item.kind && other.ulid === item.ulid && (item.ulid !== null || other.seller.id === item.seller.id);
  let chat = chats.find((candidate) => candidate.buyer.id === buyer.id && isSame(candidate.item));
  if (!chat) {
    chat = { ulid: randomUUID(), item, buyer: { id: buyer.id, name: buyer.name }, messages: [], blockedBy: null };
    chats.push(chat);
  }
  // Refreshes the stored copy, so that an older conversation shows the title and picture the item
  // has now.
  chat.item = item;
  writeInMarketChat(state, chat, 'buyer', body);
  return chat.ulid;
}
