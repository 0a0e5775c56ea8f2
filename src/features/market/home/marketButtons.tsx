/*
 * Provides the buttons around the Market tab: two shortcuts for its header, to the favorites and
 * to the user's own listings, and a floating button that starts a new listing. The floating button
 * lies over the scrolling content, so the tab has to leave POST_CLEARANCE free below its last row.
 * Both that clearance and the button's position start from the height of the tab bar and must
 * change together.
 */
import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useRouter } from '@/core/screen/useRouter';
import { useTexts } from '@/i18n/i18n';
import {
  AppText,
  CountPill,
  colors,
  Heart,
  Plus,
  radius,
  shadows,
  spacing,
  Tag,
  Touchable,
  TouchMargin,
  tabBarClearance,
} from '@/kit';
import { useFavoritesCount } from '../favorites/queries';
import { useMarketLinks } from '../useMarketLinks';

/**
 * Serves as the button's minimum height and as part of the clearance, so the two can't drift
 * apart. Larger text may still make the button taller.
 */
const POST_HEIGHT = 48;

/** Room under the tab's last row, so that the floating button doesn't hide it. */
export const POST_CLEARANCE = tabBarClearance + POST_HEIGHT + spacing.xxl;

/** At the right end of the tab's header. */
export function MarketShortcuts() {
  const { t } = useTexts();
  const router = useRouter();
  // Given to the pill as a number and to the label as text. At zero the text is empty, so a screen
  // reader has no "0" to announce.
  const count = useFavoritesCount();
  return (
    <>
      <Shortcut
        label={t('market.favorites.title')}
        value={count > 0 ? String(count) : ''}
        onPress={() => router.push('/market/favorites')}
      >
        <Heart size={22} color={colors.onDark} />
        <CountPill count={count} most={99} color={colors.danger} style={styles.count} testID="market-favorites-count" />
      </Shortcut>
      <Shortcut label={t('market.my.title')} onPress={() => router.push('/market/my')}>
        <Tag size={22} color={colors.onDark} />
      </Shortcut>
    </>
  );
}

/**
 * The value is what a screen reader adds to the label. It is needed where the children show
 * something that the label doesn't say, such as a count.
 */
type ShortcutProps = { label: string; value?: string; onPress: () => void; children: ReactNode };

/**
 * The label names the button because its children are just an icon, with no text to read out.
 */
const Shortcut = ({ label, value = '', onPress, children }: ShortcutProps) => (
  <Touchable aria-label={label} aria-valuetext={value} onPress={onPress} style={styles.shortcut}>
    {children}
    <TouchMargin x={8} y={11} />
  </Touchable>
);

/**
 * Needs a parent that fills the tab, since its position is absolute. A bottom inset of up to 34
 * leaves it at the tab bar's clearance; an inset of 48 lifts it by the 14 beyond that.
 */
export function PostButton() {
  const { t } = useTexts();
  const { postListing } = useMarketLinks();
  // The tab bar rises by as much above the phone's own buttons.
  const bottom = tabBarClearance + Math.max(useSafeAreaInsets().bottom - 34, 0);
  return (
    <Touchable aria-label={t('market.home.post')} onPress={postListing} style={[styles.post, { bottom }]}>
      <Plus size={20} color={colors.onDark} strokeWidth={2.4} />
      <AppText variant="bodyStrong" color={colors.onDark}>
        {t('market.home.postAd')}
      </AppText>
    </Touchable>
  );
}

/**
 * The count is taken out of the layout and hangs over the icon's upper right corner, so the
 * shortcut keeps its width of 28 whatever the number.
 */
const styles = StyleSheet.create({
  shortcut: { width: 28, alignItems: 'center' },
  count: { position: 'absolute', top: -8, right: -6 },
  post: {
    position: 'absolute',
    right: spacing.screen,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 6,
    minHeight: POST_HEIGHT,
    paddingHorizontal: spacing.lg,
    borderRadius: radius.full,
    backgroundColor: colors.accentPurple,
    ...shadows.button,
  },
});
