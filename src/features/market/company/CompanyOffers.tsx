/*
 * Shows either a company's listings or its jobs, chosen with two chips that act as radio buttons.
 * Both lists and their counts come with the company record, so a change of tab only picks another
 * array. Job cards get a heart, listing cards get none.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { FallsAlone } from '@/core/screen/FallsAlone';
import { useTexts } from '@/i18n/i18n';
import { AppText, Chip, colors, layout, spacing } from '@/kit';
import { MarketItemCard } from '../cards/MarketItemCard';
import { jobHeart, useJobFavoriteToggle } from '../favorites/queries';
import { isJobRow } from '../labels';
import type { CompanyPage, MarketItem } from '../records';
import { useMarketLinks } from '../useMarketLinks';

/**
 * Each name is also a field and a text key: 'jobs' leads to `company.jobs`, `company.jobs_count`
 * and 'companyPage.jobs'. A new name must exist in all three places.
 */
const TABS = ['listings', 'jobs'] as const;

/** What a company sells and whom it hires. One that sells nothing opens on its jobs. */
export function CompanyOffers({ company }: { company: CompanyPage }) {
  const { t } = useTexts();
  const { openItem } = useMarketLinks();
  const hearts = useJobFavoriteToggle();
  const [chosen, setChosen] = useState<(typeof TABS)[number]>();
  // Until a chip is pressed the tab follows the record: a `listings_count` of 3 opens the
  // listings, while 0, null or a missing count opens the jobs. After a press the choice holds,
  // even when its list is empty.
  const tab = chosen ?? (company.listings_count ? 'listings' : 'jobs');
  const items: MarketItem[] = company[tab] ?? [];
  return (
    <>
      <View role="radiogroup" style={styles.tabs}>
        {TABS.map((name) => (
          <View key={name} style={layout.fill}>
            <Chip
              role="radio"
              label={t(`companyPage.${name}`, { count: company[`${name}_count`] ?? 0 })}
              isOn={name === tab}
              onPress={() => setChosen(name)}
            />
          </View>
        ))}
      </View>
      {items.length === 0 && (
        <AppText color={colors.muted} align="center" style={styles.none}>
          {t(tab === 'jobs' ? 'companyPage.noJobs' : 'companyPage.noListings')}
        </AppText>
      )}
      {items.map((item) => (
        <FallsAlone key={item.ulid}>
          <MarketItemCard
            item={item}
            onPress={() => openItem(item)}
            onAction={() => openItem(item)}
            {...(isJobRow(item) && jobHeart(hearts, item))}
          />
        </FallsAlone>
      ))}
    </>
  );
}

const styles = StyleSheet.create({
  tabs: { flexDirection: 'row', gap: spacing.sm },
  none: { paddingVertical: spacing.xl },
});
