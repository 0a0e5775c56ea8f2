/*
 * Shows what a market conversation is about as a card with cover, kind and title, and opens it on
 * a tap. `itemRoute` alone decides whether there is a destination; the card uses its answer for
 * the tap, the disabled state and the arrow, so the three can't disagree.
 */
import { StyleSheet, View } from 'react-native';
import type { Address } from '@/core/screen/address';
import { useRouter } from '@/core/screen/useRouter';
import { useTexts } from '@/i18n/i18n';
import { AppText, ChevronRight, colors, ImageOff, layout, radius, spacing, Touchable } from '@/kit';
import { Picture } from '@/platform/ui/Picture';
import type { MarketChat } from './records';

/** Where the thing stands that a conversation is about; null when it can't be opened. */
export function itemRoute({ kind, item_ulid }: Pick<MarketChat, 'kind' | 'item_ulid'>): Address | null {
  // This comes before the check of the id because the profile route takes none: a "driver" chat
  // opens even when `item_ulid` is null.
  if (kind === 'driver') return '/resume';
  if (!item_ulid) return null;
  // Only "job" has a route of its own here. Any other kind with an id, an unknown one included,
  // leads to the market page.
  return { pathname: kind === 'job' ? '/jobs/[ulid]' : '/market/[ulid]', params: { ulid: item_ulid } };
}

export function ItemCard({ chat }: { chat: MarketChat }) {
  const { t } = useTexts();
  const router = useRouter();
  const { kind, cover_url } = chat;
  const route = itemRoute(chat);
  // The check also narrows the type, since `push` is reached only with a route that isn't null.
  const openItem = () => route && router.push(route);
  return (
    <Touchable disabled={!route} onPress={openItem} style={[layout.row, styles.card]} testID="market-chat-item">
      {cover_url ? (
        <Picture uri={cover_url} style={styles.cover} />
      ) : (
        <View style={[layout.centred, styles.cover]}>
          <ImageOff size={16} color={colors.muted3} />
        </View>
      )}
      <View style={layout.fill}>
        <AppText variant="micro">
          {t(kind === 'job' ? 'chats.itemJob' : kind === 'driver' ? 'chats.itemDriver' : 'chats.itemListing')}
        </AppText>
        <AppText variant="bodyStrong" numberOfLines={1}>
          {chat.title ?? ''}
        </AppText>
      </View>
      {route ? <ChevronRight size={18} color={colors.faint} /> : null}
    </Touchable>
  );
}

const styles = StyleSheet.create({
  card: {
    marginBottom: spacing.xs,
    padding: spacing.sm,
    borderRadius: radius.cardSm,
    backgroundColor: colors.surface,
  },
  cover: {
    width: 44,
    height: 34,
    borderRadius: 6,
    backgroundColor: colors.chipBg,
  },
});
