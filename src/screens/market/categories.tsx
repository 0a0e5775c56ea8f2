/*
 * Shows market categories as cards and narrows them by the route's text parameters. The section
 * and the category are looked up separately, and the two results choose both the title and the
 * cards: one category's children, one section, or every entry of MARKET_SECTIONS. A category found
 * without a section changes the title alone, since the narrow card needs both.
 */
import { AppHeader } from '@/core/screen/AppHeader';
import { useCloseScreen } from '@/core/screen/useCloseScreen';
import { useTextParams } from '@/core/screen/useTextParams';
import { leadingInteger } from '@/features/market/feedParams';
import { CategoryCard } from '@/features/market/taxonomy/CategoryCard';
import { categoryById } from '@/features/market/taxonomy/lookups';
import { useCategories } from '@/features/market/taxonomy/queries';
import { MARKET_SECTIONS, sectionByKey, sectionCategories } from '@/features/market/taxonomy/sections';
import { useTexts } from '@/i18n/i18n';
import { ContentSheet, Screen, spacing } from '@/kit';

/** All sections; with `section` one of them, and with `category` as well that category's children. */
export default function MarketCategoriesScreen() {
  const { t } = useTexts();
  const close = useCloseScreen();
  const given = useTextParams('section', 'category');
  const categories = useCategories();
  const section = sectionByKey(given.section);
  // The parameter is text, so it is turned into a number before the lookup in the categories read
  // above.
  const category = categoryById(categories, leadingInteger(given.category));
  // The `||` lets an empty category name fall through as well as a missing category. A section
  // whose key is K then gives the text `market.sections.K`.
  const title = category?.name || t(section ? `market.sections.${section.key}` : 'market.categories.title');
  return (
    <Screen>
      <AppHeader title={title} onBack={close} />
      <ContentSheet contentStyle={{ gap: spacing.md, paddingBottom: 2 * spacing.xxl }}>
        {section && category ? (
          <CategoryCard section={section} parent={category} categories={category.children ?? []} />
        ) : (
          (section ? [section] : MARKET_SECTIONS).map((each) => (
            <CategoryCard
              key={each.key}
              section={each}
              categories={sectionCategories(categories, each)}
              hasHeading={!section}
            />
          ))
        )}
      </ContentSheet>
    </Screen>
  );
}
