import { apiPath } from '@/core/api/address';
import { apiFetch } from '@/core/api/client';
import { fetchRecordOrNone, fetchRows } from '@/core/api/records';
import { parseDate } from '@/kit';
import { fallbackMarkRead, fallbackSend, localMessages } from './deviceStore';
import type { ChatContact, ChatConversation, ChatMessage, SendInput } from './records';

const messagesPath = (ulid: string) => apiPath`/api/v1/driver/chats/${ulid}/messages`;

export const fetchConversations = (signal?: AbortSignal) =>
  fetchRows<ChatConversation>('/api/v1/driver/chats', { signal });

export const fetchChatContacts = (signal?: AbortSignal) =>
  fetchRows<ChatContact>('/api/v1/driver/chat-contacts', { signal });

/** Oldest first. Equal times keep their order, and a message without a readable time stays behind the one before it. */
function inOrderOfTime(messages: ChatMessage[]): ChatMessage[] {
  let time = 0;
  const timed = messages.map((message, place) => {
    time = parseDate(message.sent_at)?.getTime() ?? time;
    return { message, time, place };
  });
  return timed.sort((a, b) => a.time - b.time || a.place - b.place).map(({ message }) => message);
}

/** The server's messages together with those that are kept on this phone. */
export async function fetchMessages(ulid: string, signal?: AbortSignal): Promise<ChatMessage[]> {
  const sent = await fetchRows<ChatMessage>(messagesPath(ulid), { signal });
  return inOrderOfTime([...sent, ...localMessages(ulid)]);
}

/** Never fails: the unread count just stays. */
export async function markConversationRead(ulid: string): Promise<void> {
  const post = async () => apiFetch(apiPath`/api/v1/driver/chats/${ulid}/read`, { method: 'POST', json: {} });
  await post().catch(() => {});
  fallbackMarkRead(ulid);
}

/** A text goes to the server, whose answer may not hold it; a message with an attachment stays on this phone. */
export async function sendMessage(ulid: string, { body = '', attachment }: SendInput): Promise<ChatMessage | null> {
  if (attachment) return fallbackSend(ulid, { body, attachment });
  return fetchRecordOrNone<ChatMessage>(messagesPath(ulid), { method: 'POST', json: { body } });
}
