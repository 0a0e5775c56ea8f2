/*
 * Draws the feed's toolbar: a button that names the current sort and opens a sheet to change it,
 * and an optional pair of layout buttons. Sort and layout belong to the parent, which hears of a
 * choice through `onSort` or `onLayout` and has to pass the new value back. Only whether the sheet
 * is open is kept here.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useTexts } from '@/i18n/i18n';
import { AppText, ArrowUpDown, colors, LayoutGrid, List, radius, spacing, Touchable } from '@/kit';
import type { CardLayout } from '../cards/cardRules';
import type { MarketSort } from '../filters';
import { SortSheet } from './SortSheet';

/**
 * The order here is the order on screen. Each name is compared with `layout`, handed to `onLayout`
 * and used to end a text key, as in 'market.home.layout.grid'.
 */
const LAYOUTS = [
  ['list', List],
  ['grid', LayoutGrid],
] as const;

type FeedToolbarProps = {
  sort: MarketSort;
  onSort: (sort: MarketSort) => void;
  layout: CardLayout;
  /** Without it there is no switch. */
  onLayout: ((layout: CardLayout) => void) | undefined;
};

export function FeedToolbar({ sort, onSort, layout, onLayout }: FeedToolbarProps) {
  const { t } = useTexts();
  // Only the sheet's `onClose` sets this back to false; a chosen sort goes straight to the parent.
  const [isSorting, setIsSorting] = useState(false);
  return (
    <View style={styles.bar}>
      <Touchable
        aria-label={t('market.filters.sort')}
        aria-valuetext={t(`market.filters.sort_${sort}`)}
        onPress={() => setIsSorting(true)}
        style={styles.sort}
      >
        <ArrowUpDown size={16} color={colors.ink} />
        <AppText variant="label">{t(`market.filters.sort_${sort}`)}</AppText>
      </Touchable>
      {onLayout &&
        LAYOUTS.map(([name, Icon]) => (
          <Touchable
            key={name}
            role="radio"
            aria-checked={name === layout}
            aria-label={t(`market.home.layout.${name}`)}
            onPress={() => onLayout(name)}
            style={[styles.layout, name === layout && styles.chosen]}
          >
            <Icon size={18} color={name === layout ? colors.accentPurple : colors.muted} />
          </Touchable>
        ))}
      <SortSheet visible={isSorting} value={sort} onSelect={onSort} onClose={() => setIsSorting(false)} />
    </View>
  );
}

/**
 * The automatic right margin of the sort button takes up the free width and so pushes the layout
 * buttons to the far end.
 */
const styles = StyleSheet.create({
  bar: { flexDirection: 'row', alignItems: 'center' },
  sort: { flexDirection: 'row', alignItems: 'center', gap: 6, minHeight: 44, marginRight: 'auto', padding: spacing.xs },
  layout: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center', borderRadius: radius.cardSm },
  chosen: { backgroundColor: colors.surface },
});
