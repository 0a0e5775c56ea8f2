import { Pressable, StyleSheet, TextInput, View } from 'react-native';
import { showFailure } from '@/core/form/failures';
import { useMarkAllNotificationsRead, useUnreadCount } from '@/core/push/notifications';
import { useTexts } from '@/i18n/i18n';
import {
  AppText,
  CheckCheck,
  CountPill,
  colors,
  font,
  IconButton,
  NavyCard,
  Plus,
  radius,
  Search,
  spacing,
  X,
} from '@/kit';
import { useMarketChats } from '../market/queries';
import { useConversations } from '../team/queries';
import { RoundButton } from '../thread/composerParts';
import { unreadIn } from '../unread';
import { SEGMENTS, type Segment } from './segments';

type SearchProps = { search: string; onSearch: (text: string) => void };
type ChatsHeroProps = SearchProps & { segment: Segment; onSegment: (segment: Segment) => void; onNew: () => void };

export function ChatsHero({ segment, onSegment, onNew, ...search }: ChatsHeroProps) {
  const { t } = useTexts();
  const unread = {
    company: unreadIn(useConversations().data),
    market: useMarketChats().data?.unread ?? 0,
    notifications: useUnreadCount(),
  };
  return (
    <NavyCard style={styles.hero} testID="chats-hero">
      <View role="tablist" style={styles.tabs}>
        {SEGMENTS.map((name) => (
          <Pressable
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
          </Pressable>
        ))}
      </View>
      {segment !== 'notifications' ? (
        <View style={styles.tools}>
          <SearchField {...search} />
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

function SearchField({ search, onSearch }: SearchProps) {
  const { t } = useTexts();
  return (
    <View style={[styles.box, styles.search]}>
      <Search size={18} color={colors.onDarkMuted} />
      <TextInput
        value={search}
        onChangeText={onSearch}
        placeholder={t('chats.search')}
        aria-label={t('chats.search')}
        placeholderTextColor={colors.onDarkMuted}
        autoCapitalize="none"
        autoCorrect={false}
        style={styles.input}
        testID="chats-search"
      />
      {search ? (
        <IconButton
          icon={X}
          size={18}
          color={colors.onDark}
          label={t('common.cancel')}
          onPress={() => onSearch('')}
          style={styles.clear}
        />
      ) : null}
    </View>
  );
}

/** Stays mounted while it shows nothing, to hear of a failure after the button has gone. */
function MarkAllRead({ isNeeded }: { isNeeded: boolean }) {
  const { t } = useTexts();
  const { mutate } = useMarkAllNotificationsRead();
  if (!isNeeded) return null;
  return (
    <Pressable
      role="button"
      onPress={() => mutate(undefined, { onError: (failure) => showFailure(failure, t) })}
      style={[styles.box, styles.tools]}
      testID="mark-all-read"
    >
      <CheckCheck size={18} color={colors.onDark} />
      <AppText variant="label" color={colors.onDark}>
        {t('notifications.markAllRead')}
      </AppText>
    </Pressable>
  );
}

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
  search: { flex: 1, gap: spacing.sm, paddingLeft: spacing.md },
  input: {
    ...font.regular,
    flex: 1,
    minWidth: 0,
    height: 44,
    color: colors.onDark,
    fontSize: 15,
    outlineStyle: 'solid',
    outlineWidth: 0,
  },
  clear: { width: 44, height: 44 },
});
