/*
 * Draws the tabs above the chats, each with its unread count, and below them the tools of the
 * chosen tab: a search field for the two kinds of chats, or the button that marks all
 * notifications as read. The chosen segment and the search text belong to the caller and change
 * through its callbacks. The counts are read here, for all three tabs at once.
 */
import { StyleSheet, View } from 'react-native';
import { showFailure } from '@/core/form/failures';
import { useMarkAllNotificationsRead, useUnreadCount } from '@/core/push/notifications';
import { useTexts } from '@/i18n/i18n';
import { AppText, CheckCheck, CountPill, colors, NavyCard, Plus, radius, SearchField, spacing, Touchable } from '@/kit';
import { useMarketChats } from '../market/queries';
import { useConversations } from '../team/queries';
import { RoundButton } from '../thread/composerParts';
import { unreadIn } from '../unread';
import { SEGMENTS, type Segment } from './segments';

/**
 * Since the search text is kept outside, the field can go away on the notifications tab without
 * this component clearing it.
 */
type ChatsHeroProps = {
  segment: Segment;
  onSegment: (segment: Segment) => void;
  search: string;
  onSearch: (text: string) => void;
  onNew: () => void;
};

export function ChatsHero({ segment, onSegment, search, onSearch, onNew }: ChatsHeroProps) {
  const { t } = useTexts();
  // The keys must match the names in `SEGMENTS`, because each tab looks up its count by name. The
  // company's count is worked out from its conversations, while the market's comes with its
  // answer; before that is read it counts as 0.
  const unread = {
    company: unreadIn(useConversations().data),
    market: useMarketChats().data?.unread ?? 0,
    notifications: useUnreadCount(),
  };
  return (
    <NavyCard style={styles.hero} testID="chats-hero">
      <View role="tablist" style={styles.tabs}>
        {SEGMENTS.map((name) => (
          <Touchable
            key={name}
            role="tab"
            aria-selected={name === segment}
            onPress={() => onSegment(name)}
            style={[styles.box, styles.tab, name === segment && styles.selected]}
            testID={`chats-tab-${name}`}
          >
            <AppText
              variant="label"
              color={name === segment ? colors.ink : colors.onDark}
              numberOfLines={1}
              adjustsFontSizeToFit
              style={styles.tabLabel}
            >
              {t(`chats.tabs.${name}`)}
            </AppText>
            <View style={styles.count}>
              <CountPill count={unread[name]} color={colors.danger} />
            </View>
          </Touchable>
        ))}
      </View>
      {segment !== 'notifications' ? (
        <View style={styles.tools}>
          <SearchField
            look="navy"
            value={search}
            onChangeText={onSearch}
            placeholder={t('chats.search')}
            autoCapitalize="none"
            containerStyle={styles.search}
            inputStyle={styles.searchText}
            testID="chats-search"
          />
          {segment === 'company' ? (
            <RoundButton icon={Plus} label={t('chats.new')} onPress={onNew} testID="chats-new" />
          ) : null}
        </View>
      ) : (
        <MarkAllRead isNeeded={unread.notifications > 0} />
      )}
    </NavyCard>
  );
}

/** Stays mounted while it shows nothing, to hear of a failure after the button has gone. */
function MarkAllRead({ isNeeded }: { isNeeded: boolean }) {
  const { t } = useTexts();
  const { mutate } = useMarkAllNotificationsRead();
  // Comes after the hooks, which must run on every render. If the parent left the component out
  // instead, the `onError` given to `mutate` would be dropped with it.
  if (!isNeeded) return null;
  return (
    <Touchable
      onPress={() => mutate(undefined, { onError: showFailure })}
      style={[styles.box, styles.tools]}
      testID="mark-all-read"
    >
      <CheckCheck size={18} color={colors.onDark} />
      <AppText variant="label" color={colors.onDark}>
        {t('notifications.markAllRead')}
      </AppText>
    </Touchable>
  );
}

/**
 * `selected` comes after `box` in a tab's styles, so its solid background replaces the translucent
 * one. The button for marking all as read combines `box` with `tools`: it keeps the height of 44
 * and takes the gap and the top margin from the latter.
 */
const styles = StyleSheet.create({
  hero: { marginBottom: spacing.md },
  box: {
    minHeight: 44,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: radius.button,
    backgroundColor: 'rgba(255,255,255,0.12)',
  },
  tabs: { flexDirection: 'row', gap: 6 },
  tab: { flex: 1, paddingHorizontal: 2 },
  selected: { backgroundColor: colors.surface },
  tabLabel: { flexShrink: 1, fontSize: 12.5 },
  // On the corner: beside the label it would leave a small phone no room for the word.
  count: { position: 'absolute', top: -5, right: -2 },
  tools: { flexDirection: 'row', gap: spacing.sm, marginTop: 10 },
  // As high as the round button beside it.
  search: { flex: 1, minHeight: 44 },
  searchText: { fontSize: 15 },
});
