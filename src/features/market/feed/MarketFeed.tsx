/*
 * Turns the route's parameters into a feed request and draws the answer under a header of search,
 * chips and toolbar. The route is the single source of the filter: a search, a chip or a sort
 * calls `onChange`, the caller rewrites the route, and new `params` come back down. The saved
 * place is laid over the filter just before the request, and the card layout is the one choice
 * kept in local state. Rows, paging and hearts are handed to `MarketFeedList`.
 */
import { type ReactElement, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useTexts } from '@/i18n/i18n';
import { Chip, spacing } from '@/kit';
import type { CardLayout } from '../cards/cardRules';
import { useListingHearts } from '../favorites/useListingHearts';
import {
  activeFilterCount,
  filtersFromParams,
  type MarketFeedParams,
  type ParamsChange,
  parseSegment,
  parseSort,
  withoutEmpty,
} from '../feedParams';
import { isJobRow } from '../labels';
import { withLocation } from '../location/location';
import { useMarketLocation } from '../location/useMarketLocation';
import { useJobFilterOptions, useMarketFeed } from '../queries';
import { useCategories } from '../taxonomy/queries';
import { useMarketLinks } from '../useMarketLinks';
import { FeedToolbar } from './FeedToolbar';
import { MarketFeedList } from './MarketFeedList';
import { MarketSearchHero } from './MarketSearchHero';
import { categoryChips, jobChips } from './quickChips';

type MarketFeedProps = {
  /** The filter. It lives in the route, which `onChange` rewrites. */
  params: MarketFeedParams;
  /**
   * Receives just the parameters that change; a name given as undefined leaves the route, and
   * names that are absent stay as they are.
   */
  onChange: (change: ParamsChange) => void;
  firstLayout: CardLayout;
  /** Stands after the third job: the driver's résumé. */
  amongJobs?: ReactElement;
};

/** The results of one segment, under the search, the quick chips and the sort. */
export function MarketFeed({ params, onChange, firstLayout, amongJobs }: MarketFeedProps) {
  const { t } = useTexts();
  const { bottom } = useSafeAreaInsets();
  const links = useMarketLinks();
  // `firstLayout` is read on the first render; a later value of the prop has no effect until the
  // component is mounted again.
  const [layout, setLayout] = useState(firstLayout);
  const [location] = useMarketLocation();
  // The saved place goes into `filters` but not into `params`. The filter count and the filters
  // screen both work from `params`, so a saved Texas narrows the request without being counted or
  // handed on as a filter.
  const filters = withLocation(filtersFromParams(params), location);
  const feed = useMarketFeed(filters);
  const hearts = useListingHearts('all');
  const categories = useCategories();
  const jobOptions = useJobFilterOptions();

  const segment = parseSegment(params.segment);
  const isJobs = segment === 'jobs';
  const chips = isJobs ? jobChips(params, jobOptions, t) : categoryChips(params, categories, t);

  // Default values are taken out of the route instead of written there: an empty search and the
  // sort "newest" both become undefined. The hero is keyed by `q` because it reads its initial
  // text once, so a search changed from elsewhere needs a fresh one. Without `onLayout`, which
  // only products pass, the toolbar has no way to change the layout.
  const header = (
    <View style={styles.header}>
      <MarketSearchHero
        key={params.q}
        initialQuery={params.q}
        placeholder={isJobs ? t('market.home.searchJobs') : undefined}
        onSearch={(q) => onChange({ q: q || undefined })}
        filterCount={activeFilterCount(params)}
        onOpenFilters={() => links.openFilters(withoutEmpty(params))}
      />
      {chips.length > 0 && (
        <ScrollView
          // Another set of chips starts at its beginning.
          key={chips[0]?.key}
          horizontal
          showsHorizontalScrollIndicator={false}
          keyboardShouldPersistTaps="handled"
          style={styles.chipStrip}
          contentContainerStyle={styles.chips}
        >
          {chips.map(({ key, label, isOn, change }) => (
            <Chip key={key} label={label} isOn={isOn} onPress={() => onChange(change)} testID={`feed-chip-${key}`} />
          ))}
        </ScrollView>
      )}
      <FeedToolbar
        sort={parseSort(params.sort)}
        onSort={(sort) => onChange({ sort: sort === 'newest' ? undefined : sort })}
        layout={layout}
        onLayout={segment === 'products' ? setLayout : undefined}
      />
    </View>
  );

  return (
    <MarketFeedList
      feed={feed}
      filter={JSON.stringify(filters)}
      header={header}
      bottomInset={bottom}
      layout={layout}
      filterItem={isJobs ? isJobRow : undefined}
      interstitial={isJobs && amongJobs ? { after: 3, element: amongJobs } : null}
      onOpenListing={links.openListing}
      onOpenJob={links.openJob}
      isFavorite={hearts.isFavorite}
      onToggleFavorite={hearts.toggle}
    />
  );
}

/**
 * The strip's negative margin and the inner padding are the same size, so they cancel out: the
 * first chip lines up with the rest of the header while the strip itself reaches further to both
 * sides.
 */
const styles = StyleSheet.create({
  header: { gap: spacing.sm, paddingBottom: spacing.sm },
  chipStrip: { marginTop: spacing.xs, marginHorizontal: -spacing.screen },
  chips: { gap: spacing.sm, paddingHorizontal: spacing.screen },
});
