/*
 * Draws one tab whose hero picks a segment: notifications get a list of their own, and every other
 * segment is handled by the chat list. The segment, the search text and the picker's visibility
 * are held here and passed down. Both the list and the contact picker open a thread through the
 * same function.
 */
import { useState } from 'react';
import { NotificationList } from '@/core/push/NotificationList';
import { AppHeader } from '@/core/screen/AppHeader';
import { useRouter } from '@/core/screen/useRouter';
import { ChatList } from '@/features/chats/list/ChatList';
import { ChatsHero } from '@/features/chats/list/ChatsHero';
import { ContactPicker } from '@/features/chats/list/ContactPicker';
import { useSegment } from '@/features/chats/list/segments';
import { usePrefetchMessages } from '@/features/chats/team/queries';
import { useTexts } from '@/i18n/i18n';
import { ContentSheet, Screen } from '@/kit';

export default function ChatsScreen() {
  const { t } = useTexts();
  const router = useRouter();
  const prefetchMessages = usePrefetchMessages();
  const [segment, setSegment] = useSegment();
  const [search, setSearch] = useState('');
  const [isPicking, setIsPicking] = useState(false);

  const onNew = () => setIsPicking(true);
  // Asks for the messages before navigating, so that loading can begin while the thread screen is
  // still opening. The picker is closed here too; coming from the list it is already closed, and
  // setting false again changes nothing.
  function openThread(ulid: string) {
    prefetchMessages(ulid);
    setIsPicking(false);
    router.push({ pathname: '/chats/[ulid]', params: { ulid } });
  }

  // Built once and handed to whichever list is shown, so a change of segment keeps the same
  // segment and search values.
  const hero = (
    <ChatsHero segment={segment} onSegment={setSegment} search={search} onSearch={setSearch} onNew={onNew} />
  );
  return (
    <Screen>
      <AppHeader title={t('chats.title')} />
      <ContentSheet scroll={false} contentStyle={{ padding: 0 }}>
        {segment === 'notifications' ? (
          <NotificationList header={hero} />
        ) : (
          <ChatList segment={segment} search={search} header={hero} onNew={onNew} onOpen={openThread} />
        )}
      </ContentSheet>
      <ContactPicker visible={isPicking} onClose={() => setIsPicking(false)} onPick={({ ulid }) => openThread(ulid)} />
    </Screen>
  );
}
