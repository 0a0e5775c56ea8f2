import { isRecord, parseJson } from '@/core/api/json';
import { whileSignedIn } from '@/core/api/signIn';
import { ownFolder } from '@/core/session/localUserData';
import { deleteFile, moveFile } from '@/platform/files/files';
import { randomUuid } from '@/platform/security/random';
import { keep, readKept } from '@/platform/storage/kept';
import { kv } from '@/platform/storage/kv';
import { type ChatAttachment, type ChatMessage, ownMessage, type SendInput } from './records';

const MESSAGES_KEY = 'tarvelo.local_chats';
const READ_KEY = 'tarvelo.local_chats_read';

/** The picker and the recorder write to the cache folder, which the system may empty. */
const chatFolder = ownFolder('chats');

type Store = Record<string, unknown>;

function messagesIn(store: Store, ulid: string): ChatMessage[] {
  const messages = store[ulid];
  return Array.isArray(messages) ? messages : [];
}

/** The messages with an attachment that were written on this phone in one conversation. */
export const localMessages = (ulid: string): ChatMessage[] => messagesIn(readKept<Store>(MESSAGES_KEY) ?? {}, ulid);

/** Unlike `readKept` it throws when the storage fails, so that nobody writes over what is there. */
function storeToChange(): Store {
  const stored = parseJson(kv.get(MESSAGES_KEY) ?? '');
  return isRecord(stored) ? stored : {};
}

/** Reads and writes without a wait in between, so two messages can't overwrite each other. */
function appendLocal(ulid: string, input: SendInput): ChatMessage {
  const store = storeToChange();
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
  await whileSignedIn(moveFile(picked, uri));
  try {
    return appendLocal(ulid, { ...input, attachment: { ...input.attachment, uri } });
  } catch (error) {
    await deleteFile(uri);
    throw error;
  }
}

/** The server counts the unread messages: nothing is lost when this time can't be kept. */
export function fallbackMarkRead(ulid: string): void {
  keep(READ_KEY, { ...readKept(READ_KEY), [ulid]: new Date().toISOString() });
}
