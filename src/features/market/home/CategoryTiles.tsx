/*
 * Draws the grid of shortcuts on the market's home. Each tile carries a name, an icon and an
 * action; most actions open the feed for a section and, where its id is known, a category, while
 * the last leads to the list of categories.
 */
import { StyleSheet, View } from 'react-native';
import { useRouter } from '@/core/screen/useRouter';
import { useTexts } from '@/i18n/i18n';
import {
  AppText,
  Briefcase,
  BriefcaseBusiness,
  CalendarClock,
  Cog,
  Container,
  colors,
  LayoutGrid,
  radius,
  spacing,
  Touchable,
  Truck,
  Wrench,
} from '@/kit';
import { useCategories } from '../taxonomy/queries';
import { MARKET_SECTIONS, type MarketSection, sectionFeedParams } from '../taxonomy/sections';
import { useMarketLinks } from '../useMarketLinks';

/**
 * Taken by position, so a new order in that list would send these tiles to the wrong sections.
 */
const [SALE, RENT, SERVICES] = MARKET_SECTIONS;

export function CategoryTiles() {
  const { t } = useTexts();
  const router = useRouter();
  const { openFeed } = useMarketLinks();
  const categories = useCategories();

  // A category that the server doesn't have opens its whole section.
  const open = (section: MarketSection, slug: string) => () =>
    openFeed(sectionFeedParams(section, categories.find((category) => category.slug === slug)?.id));

  // The first item is both the React key and the end of the text key, so "rent" needs a text at
  // `market.home.tiles.rent`. `as const` keeps the names literal. The handlers are rebuilt on each
  // render and thus pick up category ids as soon as the list has them.
  const tiles = [
    ['trucks', Truck, open(SALE, 'trucks')],
    ['trailers', Container, open(SALE, 'trailers')],
    ['parts', Cog, open(SALE, 'parts')],
    ['repairs', Wrench, open(SERVICES, 'repair-services')],
    ['services', BriefcaseBusiness, open(SERVICES, 'business-services')],
    ['jobs', Briefcase, () => openFeed({ segment: 'jobs' })],
    ['rent', CalendarClock, () => openFeed(sectionFeedParams(RENT))],
    ['all', LayoutGrid, () => router.push('/market/categories')],
  ] as const;

  return (
    <View style={styles.grid}>
      {tiles.map(([name, Icon, onPress]) => (
        <Touchable key={name} aria-label={t(`market.home.tiles.${name}`)} onPress={onPress} style={styles.tile}>
          <Icon size={22} color={colors.accentPurple} />
          <AppText variant="caption" color={colors.ink} numberOfLines={1} adjustsFontSizeToFit style={styles.caption}>
            {t(`market.home.tiles.${name}`)}
          </AppText>
        </Touchable>
      ))}
    </View>
  );
}

/**
 * Four tiles of 23% take 92% and leave room for three gaps of 6; a fifth would need 115% and
 * wraps. The eight tiles so form two rows of four, and growing fills the rest.
 */
const styles = StyleSheet.create({
  grid: { flexDirection: 'row', flexWrap: 'wrap', gap: 6 },
  tile: {
    width: '23%',
    flexGrow: 1,
    height: 68,
    alignItems: 'center',
    justifyContent: 'center',
    gap: spacing.xs + 2,
    borderWidth: 1,
    borderColor: colors.hairline,
    borderRadius: radius.cardSm,
    backgroundColor: colors.surface,
  },
  caption: { fontSize: 11, letterSpacing: -0.2 },
});
