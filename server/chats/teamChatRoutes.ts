/*
 * Lets colleagues list their contacts, see their conversations, read a thread, mark it as read and
 * write to each other. There are no stored conversations: each request takes the reader's contacts
 * and picks the messages exchanged with them out of one common list. A contact's ulid therefore
 * serves as the address of the thread with that contact.
 */
import { randomUUID } from 'node:crypto';
import type { FastifyInstance, FastifyRequest } from 'fastify';
import { membershipFor, signedIn } from '../account/signedIn';
import type { RouteContext } from '../account/state';
import { found, type OfOne } from '../http/rows';
import { notify } from '../notifications/notices';
import { readMessage } from './messageText';
import { contactsOf, contactUlid, type TeamMessage, teamMessages } from './teamChats';

const CHATS = '/api/v1/driver/chats';

/** Drivers and office people of one company write to each other. Somebody without a company has no contacts. */
export function teamChatRoutes(app: FastifyInstance, { state }: RouteContext) {
  function chatsFor(request: FastifyRequest) {
    const person = signedIn(state, request);
    const company = membershipFor(person, request)?.company.ulid ?? '';
    const me = contactUlid(person);
    // Matches both directions, so the two people see the same thread from either end.
    const isBetween = (other: string, { from, to }: TeamMessage) =>
      (from === me && to === other) || (from === other && to === me);
    return {
      person,
      company,
      contacts: contactsOf(state, person, company),
      // The company is part of the match, so two people who share two companies have a separate
      // thread in each. Messages keep the order of the common list, oldest first.
      threadWith: ({ ulid }: { ulid: string }) =>
        teamMessages(state).filter((message) => message.company === company && isBetween(ulid, message)),
      isUnread: ({ to, read }: TeamMessage) => to === me && !read,
      shown: ({ ulid, from, body, sent_at, read }: TeamMessage) => ({ ulid, body, sent_at, mine: from === me, read }),
    };
  }

  app.get('/api/v1/driver/chat-contacts', async (request) => ({ data: chatsFor(request).contacts }));

  app.get(CHATS, async (request) => {
    const { contacts, threadWith, isUnread } = chatsFor(request);
    const conversations = contacts.flatMap((contact) => {
      const thread = threadWith(contact);
      const last = thread.at(-1);
      // A contact without messages is no conversation yet, and is found under `chat-contacts`
      // instead.
      if (!last) return [];
      return {
        ...contact,
        last_message: last.body,
        last_at: last.sent_at,
        unread_count: thread.filter(isUnread).length,
      };
    });
    return { data: conversations.toSorted((a, b) => b.last_at.localeCompare(a.last_at)) };
  });

  app.get<OfOne>(`${CHATS}/:ulid/messages`, async (request) => {
    const { contacts, threadWith, shown } = chatsFor(request);
    // Fetching marks nothing as read here, unlike in the marketplace chats. Clients have to call
    // the read route.
    return { data: threadWith(found(contacts, request.params.ulid)).map(shown) };
  });

  app.post<OfOne>(`${CHATS}/:ulid/read`, async (request, reply) => {
    const { contacts, threadWith, isUnread } = chatsFor(request);
    // `isUnread` picks messages addressed to the caller, so the caller's own wait for the other
    // person to read them.
    for (const message of threadWith(found(contacts, request.params.ulid)).filter(isUnread)) message.read = true;
    return reply.code(204).send();
  });

  app.post<OfOne>(`${CHATS}/:ulid/messages`, async (request, reply) => {
    const { person, company, contacts, shown } = chatsFor(request);
    // Nobody outside the contacts can be written to. This comes before the body is read, so an
    // unknown contact is reported first.
    const to = found(contacts, request.params.ulid).ulid;
    const body = readMessage(request.body);
    const sent_at = new Date().toISOString();
    const message = { ulid: randomUUID(), company, from: contactUlid(person), to, body, sent_at, read: false };
    teamMessages(state).push(message);
    // Sample contacts such as `CT_ACCT` match no person, so a message to them is stored without a
    // notice.
    const reader = state.people.find((candidate) => contactUlid(candidate) === to);
    if (reader) notify(state, reader, 'team_chat_message', person.name, body);
    return reply.code(201).send({ data: shown(message) });
  });
}
