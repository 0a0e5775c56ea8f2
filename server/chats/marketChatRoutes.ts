/*
 * Lets buyers and sellers list their marketplace conversations, read one, write in it and block
 * the other side. Each request first works out which conversations the signed-in person takes part
 * in and on which side, and everything after that is seen from this side: whose messages are
 * `mine`, who the counterpart is and what is unread. The routes change the stored conversations in
 * place.
 */
import type { FastifyInstance, FastifyRequest } from 'fastify';
import type { MarketChat } from '@/features/chats/market/records';
import { signedIn } from '../account/signedIn';
import type { RouteContext } from '../account/state';
import { found, type OfOne, sumOf } from '../http/rows';
import { sendSample } from '../http/sampleAnswer';
import { marketConversations, otherSide, partyOn, writeInMarketChat } from './marketChats';
import { readMessage } from './messageText';
import type { MarketConversation, Side } from './records';

const CHATS = '/api/v1/marketplace/chats';

/** A conversation with the side that the reader is on. */
type Seen = { ulid: string; chat: MarketConversation; side: Side };

/**
 * One's own messages never count as unread, even if the other side has not opened them.
 */
const unreadIn = ({ chat, side }: Seen) => chat.messages.filter(({ from, read }) => from !== side && !read);

function shown(seen: Seen): MarketChat {
  const { ulid, chat, side } = seen;
  const { kind, title, cover_url, ulid: item_ulid } = chat.item;
  const last = chat.messages.at(-1);
  return {
    ulid,
    kind,
    title,
    cover_url,
    item_ulid,
    role: side,
    counterpart: partyOn(chat, otherSide(side)).name,
    last_message: last?.body ?? null,
    last_at: last?.sent_at ?? null,
    unread_count: unreadIn(seen).length,
  };
}

const shownMessage = ({ ulid, from, body, sent_at }: MarketConversation['messages'][number], side: Side) => ({
  ulid,
  body,
  sent_at,
  mine: from === side,
});

/** Conversations between buyers and sellers. A thread counts as read once it has been handed out. */
export function marketChatRoutes(app: FastifyInstance, { state }: RouteContext) {
  function chatsFor(request: FastifyRequest): Seen[] {
    const { id } = signedIn(state, request);
    return marketConversations(state).flatMap((chat) => {
      // Sides are matched by account id, so a party whose id is null matches nobody. An empty
      // array makes `flatMap` drop the chat, and a blocked one is dropped for the blocker too.
      const side = (['buyer', 'seller'] as const).find((candidate) => partyOn(chat, candidate).id === id);
      return side && !chat.blockedBy ? { ulid: chat.ulid, chat, side } : [];
    });
  }
  // This search among the reader's own chats is also the access check: a stranger's chat and a
  // blocked one are simply not found.
  const chatFor = (request: FastifyRequest<OfOne>) => found(chatsFor(request), request.params.ulid);

  app.get(CHATS, async (request, reply) => {
    // Newest first. Times are compared as text, which suits ISO strings, and a chat without
    // messages falls to the end.
    const data = chatsFor(request)
      .map(shown)
      .toSorted((a, b) => (b.last_at ?? '').localeCompare(a.last_at ?? ''));
    return sendSample(request, reply, { data, unread: sumOf(data, ({ unread_count }) => unread_count) });
  });

  app.get<OfOne>(`${CHATS}/:ulid/messages`, async (request, reply) => {
    const seen = chatFor(request);
    // Must come before `shown`, which counts again: the chat in this answer then has an unread
    // count of 0.
    for (const message of unreadIn(seen)) message.read = true;
    const data = seen.chat.messages.map((message) => shownMessage(message, seen.side));
    return sendSample(request, reply, { data, chat: shown(seen) });
  });

  app.post<OfOne>(`${CHATS}/:ulid/messages`, async (request, reply) => {
    const { chat, side } = chatFor(request);
    const message = writeInMarketChat(state, chat, side, readMessage(request.body));
    return reply.code(201).send({ data: shownMessage(message, side) });
  });

  app.post<OfOne>(`${CHATS}/:ulid/block`, async (request, reply) => {
    const { chat, side } = chatFor(request);
    // The messages stay stored, so the conversation can reappear whole if `blockedBy` is set back
    // to null.
    chat.blockedBy = side;
    return reply.code(204).send();
  });
}
