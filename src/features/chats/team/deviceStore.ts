import { isRecord } from '@/core/api/json';
import { emptyFolder } from '@/core/session/localUserData';
import { deleteFile, documentFolder, moveFile } from '@/platform/files/files';
import { randomUuid } from '@/platform/security/random';
import { kv } from '@/platform/storage/kv';
import { type ChatAttachment, type ChatMessage, ownMessage, type SendInput } from './records';

export const MESSAGES_KEY = 'tarvelo.local_chats';
export const READ_KEY = 'tarvelo.local_chats_read';

/** The picker and the recorder write to the cache folder, which the system may empty. */
const chatFolder = `${documentFolder}chats/`;

/** Text that is no JSON object holds nothing. A storage error is thrown, so that nobody writes over what is there. */
function readObject(key: string): Record<string, unknown> {
  const stored = kv.get(key);
  try {
    const value: unknown = JSON.parse(stored ?? '');
    return isRecord(value) ? value : {};
  } catch {
    return {};
  }
}

const readLocal = () => readObject(MESSAGES_KEY);

function messagesIn(store: Record<string, unknown>, ulid: string): ChatMessage[] {
  const messages = store[ulid];
  return Array.isArray(messages) ? messages : [];
}

/** The messages with an attachment that were written on this phone in one conversation. */
export function localMessages(ulid: string): ChatMessage[] {
  try {
    return messagesIn(readLocal(), ulid);
  } catch {
    return [];
  }
}

/** Reads and writes without a wait in between, so two messages can't overwrite each other. */
function appendLocal(ulid: string, input: SendInput): ChatMessage {
  const store = readLocal();
  const earlier = messagesIn(store, ulid);
  let time = Date.now();
  while (earlier.some((message) => message.ulid === `local-${time}`)) time += 1;
  const message = ownMessage(`local-${time}`, input);
  kv.set(MESSAGES_KEY, JSON.stringify({ ...store, [ulid]: [...earlier, message] }));
  return message;
}

/** Keeps a message and its file on the phone. Rejects when either could not be kept. */
export async function fallbackSend(ulid: string, input: SendInput & { attachment: ChatAttachment }) {
  const picked = input.attachment.uri;
  const uri = chatFolder + randomUuid() + (/\.\w{1,5}$/.exec(picked)?.[0] ?? '');
  await moveFile(picked, uri);
  try {
    return appendLocal(ulid, { ...input, attachment: { ...input.attachment, uri } });
  } catch (error) {
    await deleteFile(uri);
    throw error;
  }
}

export function fallbackMarkRead(ulid: string): void {
  try {
    kv.set(READ_KEY, JSON.stringify({ ...readObject(READ_KEY), [ulid]: new Date().toISOString() }));
  } catch {
    // The server counts the unread messages: nothing is lost without this time.
  }
}

export async function forgetLocalChats(): Promise<void> {
  kv.remove(MESSAGES_KEY);
  kv.remove(READ_KEY);
  await emptyFolder(chatFolder);
}
