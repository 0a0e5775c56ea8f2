import { useState } from 'react';
import { NotificationList } from '@/core/push/NotificationList';
import { AppHeader } from '@/core/screen/AppHeader';
import { usePullRefresh } from '@/core/screen/usePullRefresh';
import { useRouter } from '@/core/screen/useRouter';
import { CompanyChats, MarketChats } from '@/features/chats/list/ChatLists';
import { ChatsHero } from '@/features/chats/list/ChatsHero';
import { ContactPicker } from '@/features/chats/list/ContactPicker';
import { useSegment } from '@/features/chats/list/segments';
import { usePrefetchMessages } from '@/features/chats/team/queries';
import { useTexts } from '@/i18n/i18n';
import { ContentSheet, PullToRefresh, Screen } from '@/kit';

export default function ChatsScreen() {
  const { t } = useTexts();
  const router = useRouter();
  const pull = usePullRefresh();
  const prefetchMessages = usePrefetchMessages();
  const [segment, setSegment] = useSegment();
  const [search, setSearch] = useState('');
  const [isPicking, setIsPicking] = useState(false);

  const onNew = () => setIsPicking(true);
  function openThread(ulid: string) {
    prefetchMessages(ulid);
    setIsPicking(false);
    router.push({ pathname: '/chats/[ulid]', params: { ulid } });
  }

  const hero = (
    <ChatsHero segment={segment} onSegment={setSegment} search={search} onSearch={setSearch} onNew={onNew} />
  );
  return (
    <Screen>
      <AppHeader title={t('chats.title')} />
      {segment === 'notifications' ? (
        <ContentSheet scroll={false} contentStyle={{ padding: 0 }}>
          <NotificationList header={hero} />
        </ContentSheet>
      ) : (
        <ContentSheet underTabBar refreshControl={<PullToRefresh {...pull} />}>
          {hero}
          {segment === 'company' ? (
            <CompanyChats search={search} onNew={onNew} onOpen={openThread} />
          ) : (
            <MarketChats search={search} />
          )}
        </ContentSheet>
      )}
      <ContactPicker visible={isPicking} onClose={() => setIsPicking(false)} onPick={({ ulid }) => openThread(ulid)} />
    </Screen>
  );
}
