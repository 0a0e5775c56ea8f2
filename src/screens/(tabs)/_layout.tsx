import { IsRestoringProvider } from '@tanstack/react-query';
import { Tabs } from 'expo-router/js-tabs';
import { type ComponentProps, useDeferredValue, useEffect, useState } from 'react';
import { useMarketLeadUnread } from '@/core/push/leadBadge';
import { useUnreadCount } from '@/core/push/notifications';
import { Boundary } from '@/core/screen/Boundary';
import { useAppBadges } from '@/core/session/badges';
import { useSession } from '@/core/session/useSession';
import { TabBar } from '@/core/shell/TabBar';
import { TAB_DOT } from '@/core/shell/TabIcon';
import { TabQueries } from '@/core/shell/TabQueries';
import { TabScene } from '@/core/shell/TabScene';
import { useUnreadChatCount } from '@/features/chats/unread';
import { useUnfiledCount } from '@/features/money/bank/queries';
import { useApprovalCount } from '@/features/office/queries';
import { useTexts } from '@/i18n/i18n';
import { colors, loadMotion } from '@/kit';
import { outOfReach } from '@/platform/ui/controls';

const screenOptions: TabsProps['screenOptions'] = ({ navigation, route }) => {
  // Not `isFocused()`: that is false for the open tab, too, while another screen lies above the tabs.
  const { routes, index } = navigation.getState();
  const isOpen = routes[index]?.key === route.key;
  return { headerShown: false, sceneStyle: [{ backgroundColor: colors.bg }, !isOpen && outOfReach] };
};

const screenLayout: TabsProps['screenLayout'] = ({ navigation, options, children }) => (
  <TabQueries navigation={navigation}>
    <TabScene title={options.title} isFirst={navigation.getState().history.length === 1}>
      {children}
    </TabScene>
  </TabQueries>
);

type TabsProps = ComponentProps<typeof Tabs>;

export default function TabsLayout() {
  const { t } = useTexts();
  const { officeView } = useSession();
  const isSettled = useSettled();
  useEffect(() => {
    // The libraries that a load's screen needs are run after the tab that is built ahead.
    const timer = setTimeout(() => loadMotion(), SETTLED_MS + 500);
    return () => clearTimeout(timer);
  }, []);
  return (
    <Tabs
      screenOptions={screenOptions}
      screenLayout={screenLayout}
      backBehavior="history"
      tabBar={(bar) => <CountedTabBar {...bar} />}
    >
      <Tabs.Screen name="home" options={{ title: t('tabs.home') }} />
      <Tabs.Screen
        name="loads"
        options={{ lazy: !isSettled, title: officeView ? t('office.trips') : t('tabs.loads') }}
      />
      <Tabs.Screen name="activity" options={{ title: officeView ? t('office.approvals') : t('tabs.activity') }} />
      <Tabs.Screen name="chats" options={{ title: t('tabs.chats'), ...(officeView && { href: null }) }} />
      <Tabs.Screen name="notifications" options={{ href: null }} />
      <Tabs.Screen name="more" options={{ title: t('tabs.more'), href: null }} />
      <Tabs.Screen name="market" options={{ title: t('tabs.market') }} />
    </Tabs>
  );
}

type BarProps = Omit<ComponentProps<typeof TabBar>, 'badges'>;

/** The counts are read once the first tab is drawn: until then their queries wait as they would for a restored cache. */
function CountedTabBar(bar: BarProps) {
  const isDrawn = useDeferredValue(true, false);
  return (
    <IsRestoringProvider value={!isDrawn}>
      <Boundary instead={() => <TabBar {...bar} badges={{}} />}>
        <Counted {...bar} />
      </Boundary>
    </IsRestoringProvider>
  );
}

function Counted(bar: BarProps) {
  const { officeView } = useSession();
  const counts = useCounts();
  const badges = {
    home: counts.attention ? TAB_DOT : undefined,
    loads: officeView ? 0 : counts.loads,
    activity: officeView ? counts.approvals : counts.money,
    chats: counts.messages,
    market: counts.leads,
  };
  return <TabBar {...bar} badges={badges} />;
}

const SETTLED_MS = 1500;

/** True once the first tab has had time to appear: the heaviest of the others is then built ahead of its opening. */
function useSettled(): boolean {
  const [isSettled, setIsSettled] = useState(false);
  useEffect(() => {
    const timer = setTimeout(() => setIsSettled(true), SETTLED_MS);
    return () => clearTimeout(timer);
  }, []);
  return isSettled;
}

/** What waits behind each tab; the bar shows no zeros. */
function useCounts() {
  const badges = useAppBadges().data;
  const unreadInList = useUnreadCount();
  return {
    attention: badges?.account.attention === true,
    loads: badges?.notifications.loads ?? 0,
    money: useUnfiledCount() + (badges?.notifications.statements ?? 0),
    approvals: useApprovalCount() ?? 0,
    messages: useUnreadChatCount() + (badges?.notifications.unread ?? unreadInList),
    leads: useMarketLeadUnread(),
  };
}
