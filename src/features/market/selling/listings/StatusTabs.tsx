/*
 * Draws the status tabs as chips that scroll sideways on a dark card. It keeps no state: the
 * parent passes the chosen tab in and gets the presses through onChange, even one on the tab that
 * is already chosen.
 */
import { ScrollView, StyleSheet } from 'react-native';
import { useTexts } from '@/i18n/i18n';
import { AppText, colors, NavyCard, radius, spacing, Touchable } from '@/kit';
import type { MyListingsPage } from '../../sellerRecords';
import { MY_LISTING_TABS, type MyListingTab } from './listingOffers';

type StatusTabsProps = { value: MyListingTab; counts: MyListingsPage['counts']; onChange: (tab: MyListingTab) => void };

export function StatusTabs({ value, counts, onChange }: StatusTabsProps) {
  const { t } = useTexts();
  return (
    <NavyCard style={styles.card}>
      <ScrollView
        horizontal
        role="tablist"
        showsHorizontalScrollIndicator={false}
        style={styles.scroll}
        contentContainerStyle={styles.tabs}
      >
        {MY_LISTING_TABS.map((tab) => {
          // Chip and text must change together: dark ink on the chosen, light chip, and light text
          // on the others.
          const isChosen = tab === value;
          // Undefined before the counts arrive or when they lack this tab. The check below asks
          // for a number and not for a truthy value, so that a zero is shown: { all: 1, draft: 0 }
          // puts 1 and 0 on those two tabs and nothing on the rest.
          const count = counts?.[tab];
          return (
            <Touchable
              key={tab}
              role="tab"
              aria-selected={isChosen}
              onPress={() => onChange(tab)}
              style={[styles.tab, isChosen && styles.chosen]}
            >
              <AppText variant="label" color={isChosen ? colors.ink : colors.onDark}>
                {t(`market.my.tabs.${tab}`)}
              </AppText>
              {typeof count === 'number' ? (
                <AppText variant="label" color={isChosen ? colors.muted : colors.onDarkMuted}>
                  {count}
                </AppText>
              ) : null}
            </Touchable>
          );
        })}
      </ScrollView>
    </NavyCard>
  );
}

/**
 * `chosen` comes after `tab` in the style array, which is how its solid background replaces the
 * translucent one.
 */
const styles = StyleSheet.create({
  card: { marginBottom: spacing.md },
  // The chips run out under the card's own edge.
  scroll: { margin: -spacing.screen },
  tabs: { gap: spacing.sm, padding: spacing.md },
  tab: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 6,
    minHeight: 44,
    paddingHorizontal: 14,
    borderRadius: radius.full,
    backgroundColor: 'rgba(255,255,255,0.12)',
  },
  chosen: { backgroundColor: colors.surface },
});
