/*
 * Provides the header and the body of a conversation with a colleague. Both look the person up
 * through `useCounterpart`, which reads the same two queries, so name and presence agree without
 * being passed around. The body turns each message into a row with the help of its neighbours, and
 * marks the thread as read only once its messages are recent enough.
 */
import { useState } from 'react';
import { FailedCard } from '@/core/screen/FailedCard';
import { useCloseScreen } from '@/core/screen/useCloseScreen';
import { useToday } from '@/core/screen/useNow';
import { useTexts } from '@/i18n/i18n';
import { Avatar, ChevronLeft, colors, HeaderButton } from '@/kit';
import { THREAD_POLLING } from '../polling';
import { palette } from '../thread/palette';
import { ThreadBody } from '../thread/ThreadBody';
import { ThreadHeader } from '../thread/ThreadHeader';
import { MessageBubble } from './MessageBubble';
import { useChatContacts, useConversations, useMarkConversationRead, useMessages } from './queries';
import { TeamComposer } from './TeamComposer';
import { threadRow } from './threadRules';

/** For a screen reader, in every language. */
const BACK = 'Back';

function useCounterpart(ulid: string) {
  const { data: conversations = [] } = useConversations();
  const { data: contacts = [] } = useChatContacts();
  // Conversations are searched first, so their record wins for a person in both lists. Somebody
  // without a conversation yet is found among the contacts, and until either list has the person
  // the result is undefined.
  return [...conversations, ...contacts].find((person) => person.ulid === ulid);
}

export function TeamHeader({ ulid }: { ulid: string }) {
  const { t } = useTexts();
  const close = useCloseScreen();
  const counterpart = useCounterpart(ulid);
  // An unknown person would come out as offline here, which is why the note below is drawn only
  // when there is a counterpart.
  const presence = counterpart?.online
    ? { text: t('chats.online'), color: palette.online }
    : { text: t('chats.offline'), color: colors.onDarkMuted };
  return (
    <ThreadHeader
      back={<HeaderButton icon={ChevronLeft} label={BACK} onPress={close} look="round" />}
      avatar={counterpart ? <Avatar name={counterpart.name} uri={counterpart.avatar_url} size={38} /> : null}
      name={counterpart?.name ?? t('chats.title')}
      note={counterpart ? presence : null}
    />
  );
}

export function TeamThread({ ulid }: { ulid: string }) {
  const { t, language } = useTexts();
  const { data, dataUpdatedAt, error, refetch } = useMessages(ulid);
  // Passed as an initializer, `Date.now` runs on the first render only, so the moment of opening
  // stays fixed through later renders.
  const [openedAt] = useState(Date.now);
  const name = useCounterpart(ulid)?.name;
  const today = useToday();
  const messages = data ?? [];
  // Marking a thread as read covers all its messages, so those since the last opening must be here first.
  const isAnswered = dataUpdatedAt > openedAt - THREAD_POLLING.staleTime;
  // The allowance is 2,000 ms: for a thread opened at 10,000, messages fetched at 8,500 count as
  // current, while those from 7,900 must wait for the next answer. An empty thread is not marked.
  useMarkConversationRead(ulid, messages.length > 0 && isAnswered);
  // A message that is sent here shows also in a thread that could not be read, so `data` doesn't tell whether it was.
  const failure = dataUpdatedAt === 0 ? error : null;
  return (
    <ThreadBody
      rows={messages}
      keyOf={(message) => message.ulid}
      draw={(message, index) => {
        // At either end the index falls outside the array and gives undefined, which tells
        // `threadRow` that there is no neighbour. `today` is passed in so that day labels follow
        // the calendar.
        const row = threadRow(
          { message, previous: messages[index - 1], next: messages[index + 1] },
          t,
          language,
          today,
        );
        return <MessageBubble row={row} author={message.mine ? t('chats.you') : name} />;
      }}
      notice={failure ? <FailedCard error={failure} onRetry={refetch} /> : null}
      testID="chat-thread"
    >
      <TeamComposer ulid={ulid} name={name} />
    </ThreadBody>
  );
}
