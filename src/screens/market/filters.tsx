/*
 * Lets the user edit the feed's filter and see how many results it would give before applying it.
 * The route's parameters fill the form, the form's current parameters feed the count on the pinned
 * button, and both applying and resetting lead to the feed. Nothing reaches the feed until one of
 * those two is pressed, so closing the screen drops the edits.
 */
import { useLocalSearchParams } from 'expo-router';
import { useRef } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useCloseScreen } from '@/core/screen/useCloseScreen';
import { useRouter } from '@/core/screen/useRouter';
import { filtersFromParams, type MarketFeedParams, normalizeFeedParams } from '@/features/market/feedParams';
import { FilterSections } from '@/features/market/filtering/FilterSections';
import { useFilterForm } from '@/features/market/filtering/useFilterForm';
import { withLocation } from '@/features/market/location/location';
import { useMarketLocation } from '@/features/market/location/useMarketLocation';
import { useMarketCount } from '@/features/market/queries';
import { useTexts } from '@/i18n/i18n';
import { Button, colors, GradientHeader, IconButton, layout, PinnedBar, Screen, spacing, TextLink, X } from '@/kit';

/** What stays in view above a field that the screen scrolls to. */
const TITLE_ROOM = 64;

/** Opened with the feed's parameters; it gives way to a feed with the new ones. */
export default function MarketFiltersScreen() {
  const { t } = useTexts();
  const router = useRouter();
  const close = useCloseScreen();
  // These two refs work together: `sections` is the view that positions are measured against, and
  // `scroll` is what gets moved. The view is the scroll's direct content, so a y measured in it
  // can serve as a scroll offset.
  const scroll = useRef<ScrollView>(null);
  const sections = useRef<View>(null);
  // The callback scrolls to the input that the form hands it. A field at y 300 scrolls to 236,
  // which leaves 64 above it, and one at y 40 stops at 0 and not at -24.
  const form = useFilterForm(normalizeFeedParams(useLocalSearchParams()), (input) => {
    // The ref is null while the view is not mounted, and there is then nothing to measure against.
    if (!sections.current) return;
    input.measureLayout(sections.current, (_x, y) =>
      scroll.current?.scrollTo({ y: Math.max(0, y - TITLE_ROOM), animated: false }),
    );
  });
  const [location] = useMarketLocation();
  // Counts what is in the form now, joined with the location, and not what the screen was opened
  // with. A count of 0 still appears on the button, as only null or undefined falls back to the
  // plain label.
  const { data: count } = useMarketCount(withLocation(filtersFromParams(form.params), location));
  // Replaces this screen, so going back from the feed does not return to the filters. Reset passes
  // just the current segment, while applying passes the whole form and only after form.check() has
  // agreed.
  const showFeed = (params: MarketFeedParams) => router.replace({ pathname: '/market/feed', params });

  return (
    <Screen background={colors.surface}>
      <GradientHeader
        title={t('market.filters.title')}
        left={
          <IconButton icon={X} label={t('common.close')} color={colors.onDark} onPress={close} style={styles.close} />
        }
        right={
          <TextLink
            role="button"
            variant="bodyStrong"
            color={colors.onDark}
            onPress={() => showFeed({ segment: form.shape.segment })}
          >
            {t('market.filters.reset')}
          </TextLink>
        }
        style={styles.header}
      />
      <ScrollView ref={scroll} style={layout.fill} keyboardShouldPersistTaps="handled">
        <View ref={sections} style={styles.sections}>
          <FilterSections form={form} />
        </View>
      </ScrollView>
      <PinnedBar>
        <Button
          label={count == null ? t('market.filters.apply') : t('market.filters.showCount', { count })}
          onPress={() => form.check() && showFeed(form.params)}
          testID="filters-apply"
        />
      </PinnedBar>
    </Screen>
  );
}

const styles = StyleSheet.create({
  header: { paddingBottom: spacing.sm },
  close: { marginLeft: -spacing.md },
  sections: { paddingHorizontal: spacing.screen },
});
