/*
 * Draws the navy panel above a feed, with the search field, the pill for the place and the pill
 * for the filters. The three report by different ways: a search goes to the caller through
 * `onSearch`, the filters pill only calls `onOpenFilters`, and a chosen place is stored through
 * `useMarketLocation` without the caller being told. The text being typed stays in `MarketSearch`
 * until it is submitted.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useTexts } from '@/i18n/i18n';
import {
  AppText,
  ChevronDown,
  CountPill,
  colors,
  layout,
  MapPin,
  NavyCard,
  radius,
  SearchField,
  SlidersHorizontal,
  spacing,
  Touchable,
  useLineLimit,
} from '@/kit';
import { LocationSheet } from '../location/LocationSheet';
import { locationLabel } from '../location/location';
import { useMarketLocation } from '../location/useMarketLocation';

type SearchProps = {
  /** Read once: a caller whose search changes gives the hero a new key. */
  initialQuery?: string | undefined;
  /** Gets the trimmed text, which may be empty. */
  onSearch: (query: string) => void;
  placeholder?: string | undefined;
};

/**
 * `filterCount` is only displayed. At zero, which is also the default, the filters button gets an
 * empty value text instead of "0".
 */
type MarketSearchHeroProps = SearchProps & { onOpenFilters: () => void; filterCount?: number };

/** What to search for, where, and the way to the filters. */
export function MarketSearchHero({ onOpenFilters, filterCount = 0, ...search }: MarketSearchHeroProps) {
  const { t } = useTexts();
  const lines = useLineLimit();
  // `MarketFeed` reads its place from the same hook, which is why no callback for the place is
  // among the props.
  const [location, setLocation] = useMarketLocation();
  // Just the visibility of the sheet; the place itself is never held here as a draft.
  const [isChoosing, setIsChoosing] = useState(false);
  return (
    <NavyCard>
      <MarketSearch {...search} />
      <View style={styles.pills}>
        <Touchable onPress={() => setIsChoosing(true)} style={[styles.pill, layout.fill]} testID="market-location">
          <MapPin size={16} color={colors.onDarkMuted} />
          <AppText variant="label" color={colors.onDark} numberOfLines={lines} style={layout.fill}>
            {locationLabel(location, t('market.location.nationwide'))}
          </AppText>
          <ChevronDown size={16} color={colors.onDarkMuted} />
        </Touchable>
        <Touchable
          aria-label={t('market.filters.title')}
          aria-valuetext={filterCount > 0 ? String(filterCount) : ''}
          onPress={onOpenFilters}
          style={styles.pill}
        >
          <SlidersHorizontal size={16} color={colors.onDarkMuted} />
          <AppText variant="label" color={colors.onDark}>
            {t('market.filters.title')}
          </AppText>
          <CountPill count={filterCount} color={colors.accentPurple} testID="market-filter-count" />
        </Touchable>
      </View>
      <LocationSheet
        visible={isChoosing}
        value={location}
        onChange={setLocation}
        onClose={() => setIsChoosing(false)}
      />
    </NavyCard>
  );
}

/**
 * Submitting sends the trimmed text, so "  mack " becomes "mack". Clearing the field sends an
 * empty search only if the hero began with a query; otherwise there is no search to take back, and
 * the caller isn't called.
 */
function MarketSearch({ initialQuery = '', onSearch, placeholder }: SearchProps) {
  const { t } = useTexts();
  // Starts from `initialQuery` and then follows the typing alone, which is why a new query from
  // outside needs a new key on the hero.
  const [text, setText] = useState(initialQuery);
  // Decides the look only: light while the user types, navy like the panel otherwise.
  const [isFocused, setIsFocused] = useState(false);
  return (
    <SearchField
      look={isFocused ? 'light' : 'navy'}
      value={text}
      onChangeText={setText}
      onClear={() => initialQuery && onSearch('')}
      onSubmitEditing={() => onSearch(text.trim())}
      onFocus={() => setIsFocused(true)}
      onBlur={() => setIsFocused(false)}
      placeholder={placeholder ?? t('market.home.searchPlaceholder')}
      testID="market-search"
    />
  );
}

const styles = StyleSheet.create({
  pills: { flexDirection: 'row', gap: spacing.sm, marginTop: spacing.sm },
  pill: {
    minHeight: 44,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 6,
    paddingHorizontal: spacing.md,
    borderRadius: radius.full,
    backgroundColor: 'rgba(255,255,255,0.12)',
  },
});
