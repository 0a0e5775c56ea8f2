import type { Href } from 'expo-router';
import { Pressable, StyleSheet, View } from 'react-native';
import { useRouter } from '@/core/screen/useRouter';
import { useTexts } from '@/i18n/i18n';
import { AppText, ChevronRight, colors, ImageOff, radius, spacing } from '@/kit';
import { Picture } from '@/platform/ui/Picture';
import type { MarketChat } from './records';

/** Where the thing stands that a conversation is about; null when it can't be opened. */
export function itemRoute({ kind, item_ulid }: Pick<MarketChat, 'kind' | 'item_ulid'>): string | null {
  if (kind === 'driver') return '/resume';
  return item_ulid ? `/${kind === 'job' ? 'jobs' : 'market'}/${encodeURIComponent(item_ulid)}` : null;
}

export function ItemCard({ chat }: { chat: MarketChat }) {
  const { t } = useTexts();
  const router = useRouter();
  const { kind, cover_url } = chat;
  const route = itemRoute(chat);
  const openItem = () => route && router.push(route as Href);
  return (
    <Pressable
      role="button"
      disabled={!route}
      onPress={openItem}
      style={({ pressed }) => [styles.card, pressed && styles.pressed]}
      testID="market-chat-item"
    >
      {cover_url ? (
        <Picture uri={cover_url} style={styles.cover} />
      ) : (
        <View style={styles.cover}>
          <ImageOff size={16} color={colors.muted3} />
        </View>
      )}
      <View style={styles.texts}>
        <AppText variant="micro">
          {t(kind === 'job' ? 'chats.itemJob' : kind === 'driver' ? 'chats.itemDriver' : 'chats.itemListing')}
        </AppText>
        <AppText variant="bodyStrong" numberOfLines={1}>
          {chat.title ?? ''}
        </AppText>
      </View>
      {route ? <ChevronRight size={18} color={colors.faint} /> : null}
    </Pressable>
  );
}

const styles = StyleSheet.create({
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.md,
    marginBottom: spacing.xs,
    padding: spacing.sm,
    borderRadius: radius.cardSm,
    backgroundColor: colors.surface,
  },
  cover: {
    width: 44,
    height: 34,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 6,
    backgroundColor: colors.chipBg,
  },
  texts: { flex: 1 },
  pressed: { opacity: 0.85 },
});
