import { useState } from 'react';
import { Pressable, StyleSheet, TextInput, View } from 'react-native';
import { useTexts } from '@/i18n/i18n';
import {
  AppText,
  ChevronDown,
  CountPill,
  colors,
  font,
  IconButton,
  MapPin,
  NavyCard,
  radius,
  Search,
  SlidersHorizontal,
  spacing,
  useLineLimit,
  X,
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

type MarketSearchHeroProps = SearchProps & { onOpenFilters: () => void; filterCount?: number };

/** What to search for, where, and the way to the filters. */
export function MarketSearchHero({ onOpenFilters, filterCount = 0, ...search }: MarketSearchHeroProps) {
  const { t } = useTexts();
  const lines = useLineLimit();
  const [location, setLocation] = useMarketLocation();
  const [isChoosing, setIsChoosing] = useState(false);
  return (
    <NavyCard>
      <SearchField {...search} />
      <View style={styles.pills}>
        <Pressable
          role="button"
          onPress={() => setIsChoosing(true)}
          style={({ pressed }) => [styles.pill, styles.wide, pressed && styles.pressed]}
          testID="market-location"
        >
          <MapPin size={16} color={colors.onDarkMuted} />
          <AppText variant="label" color={colors.onDark} numberOfLines={lines} style={styles.wide}>
            {locationLabel(location, t('market.location.nationwide'))}
          </AppText>
          <ChevronDown size={16} color={colors.onDarkMuted} />
        </Pressable>
        <Pressable
          role="button"
          aria-label={t('market.filters.title')}
          onPress={onOpenFilters}
          style={({ pressed }) => [styles.pill, pressed && styles.pressed]}
        >
          <SlidersHorizontal size={16} color={colors.onDarkMuted} />
          <AppText variant="label" color={colors.onDark}>
            {t('market.filters.title')}
          </AppText>
          <CountPill count={filterCount} color={colors.accentPurple} testID="market-filter-count" />
        </Pressable>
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

function SearchField({ initialQuery = '', onSearch, placeholder }: SearchProps) {
  const { t } = useTexts();
  const [text, setText] = useState(initialQuery);
  const [isFocused, setIsFocused] = useState(false);
  const hint = placeholder ?? t('market.home.searchPlaceholder');
  const faint = isFocused ? colors.faint : colors.onDarkMuted;
  const clear = () => {
    setText('');
    if (initialQuery) onSearch('');
  };
  return (
    <View style={[styles.field, isFocused && styles.focused]}>
      <Search size={18} color={faint} />
      <TextInput
        value={text}
        onChangeText={setText}
        onSubmitEditing={() => onSearch(text.trim())}
        onFocus={() => setIsFocused(true)}
        onBlur={() => setIsFocused(false)}
        placeholder={hint}
        placeholderTextColor={faint}
        aria-label={hint}
        autoCorrect={false}
        returnKeyType="search"
        numberOfLines={1}
        style={[styles.input, { color: isFocused ? colors.ink : colors.onDark }]}
        testID="market-search"
      />
      {text ? <IconButton icon={X} label={t('common.cancel')} size={18} color={faint} onPress={clear} /> : null}
    </View>
  );
}

const ON_NAVY = { flexDirection: 'row', alignItems: 'center', backgroundColor: 'rgba(255,255,255,0.12)' } as const;

const styles = StyleSheet.create({
  field: { ...ON_NAVY, paddingLeft: spacing.md, borderRadius: radius.button },
  focused: { backgroundColor: colors.surface },
  input: {
    ...font.regular,
    flex: 1,
    minWidth: 0,
    minHeight: 48,
    paddingHorizontal: spacing.sm,
    fontSize: 14,
    // The light ground shows the focus.
    outlineStyle: 'solid',
    outlineWidth: 0,
  },
  pills: { flexDirection: 'row', gap: spacing.sm, marginTop: spacing.sm },
  pill: { ...ON_NAVY, gap: 6, minHeight: 44, paddingHorizontal: spacing.md, borderRadius: radius.full },
  wide: { flex: 1 },
  pressed: { opacity: 0.7 },
});
