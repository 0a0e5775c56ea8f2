import { type QueryKey, useQueryClient } from '@tanstack/react-query';
import { type RowEdit, removeRow } from '@/core/api/rowEdits';
import { useRowChange } from '@/core/api/useRowChange';
import { sendMessage } from './api';
import { chatKeys } from './queries';
import { type ChatMessage, ownMessage, type SendInput } from './records';

/** `placeholder` is the ulid that the message gets when it is first shown. */
type Sending = { input: SendInput; placeholder: string };

const asThread = (answer: unknown): ChatMessage[] => (Array.isArray(answer) ? answer : []);

/** Puts a message at the end of a thread that doesn't hold it yet. */
const append = (key: QueryKey, message: ChatMessage, isIn: (thread: ChatMessage[]) => boolean): RowEdit => ({
  keys: [key],
  apply(answer) {
    if (isIn(asThread(answer))) return null;
    const undo = (later: unknown) => asThread(later).filter(({ ulid }) => ulid !== message.ulid);
    return { answer: [...asThread(answer), message], undo };
  },
});

function placeholderFor(input: SendInput, thread: ChatMessage[]): ChatMessage {
  const ulidAt = (place: number) => `local-${place}-${input.body?.length ?? 0}`;
  let place = thread.length;
  // After a failed send the count may lead to the ulid of a message that is still on its way.
  while (thread.some(({ ulid }) => ulid === ulidAt(place))) place += 1;
  return ownMessage(ulidAt(place), input);
}

/**
 * Sends a message, which shows in the thread at once and through every poll until the server has answered. A failure
 * takes away its bubble only, and rejects.
 */
export function useSendMessage(ulid: string): (input: SendInput) => Promise<unknown> {
  const client = useQueryClient();
  const key = chatKeys.thread(ulid);
  const { mutateAsync } = useRowChange({
    send: ({ input }: Sending) => sendMessage(ulid, input),
    atOnce(sending) {
      const before = asThread(client.getQueryData(key));
      const placeholder = placeholderFor(sending.input, before);
      sending.placeholder = placeholder.ulid;
      // A poll can bring the message before its own answer does: the thread then holds these words once more.
      const copies = (thread: ChatMessage[]) => thread.filter(({ mine, body }) => mine && body === placeholder.body);
      return append(key, placeholder, (thread) => copies(thread).length > copies(before).length);
    },
    answered: (message, { placeholder }) =>
      message
        ? [
            removeRow([key], placeholder),
            append(key, message, (thread) => thread.some((other) => other.ulid === message.ulid)),
          ]
        : [],
    refresh: () => [chatKeys.all],
  });
  return (input) => mutateAsync({ input, placeholder: '' });
}
