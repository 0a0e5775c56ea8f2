/*
 * Draws one level of a section's categories as a card of rows and decides where each row leads.
 * Without a parent the rows are the section's own categories and have icons; with one they are its
 * children and have none. The first row opens the feed for the whole level, which is the parent if
 * there is one and else the section.
 */
import { StyleSheet } from 'react-native';
import { useRouter } from '@/core/screen/useRouter';
import { useTexts } from '@/i18n/i18n';
import { AppText, Card, ListRow, spacing } from '@/kit';
import { useMarketLinks } from '../useMarketLinks';
import { categoryIcon } from './categoryIcon';
import { categoryCount } from './lookups';
import type { MarketCategory } from './records';
import { type MarketSection, sectionFeedParams } from './sections';

type CategoryCardProps = {
  section: MarketSection;
  /** The category whose children are listed; none for the section's own categories. */
  parent?: MarketCategory | undefined;
  categories: MarketCategory[];
  hasHeading?: boolean;
};

/** "All in …" and a row for each category. Those of a section open their children, and the children the feed. */
export function CategoryCard({ section, parent, categories, hasHeading = false }: CategoryCardProps) {
  const { t } = useTexts();
  const router = useRouter();
  const { openFeed } = useMarketLinks();
  const sectionName = t(`market.sections.${section.key}`);

  // A row under a parent goes to the feed even if it has children of its own, so the pages go two
  // levels deep at most. An empty list of children counts as none. The id becomes a string because
  // it travels as a route param.
  const open = ({ id, children }: MarketCategory) => {
    if (parent || !children?.length) openFeed(sectionFeedParams(section, id));
    else router.push({ pathname: '/market/categories', params: { section: section.key, category: String(id) } });
  };

  return (
    <Card padded={false} style={styles.card} testID={`categories-${section.key}`}>
      {hasHeading && (
        <AppText variant="micro" role="heading" aria-level={2} style={styles.heading}>
          {sectionName}
        </AppText>
      )}
      <ListRow
        label={t('market.categories.allIn', { name: parent ? (parent.name ?? '') : sectionName })}
        divider={categories.length > 0}
        onPress={() => openFeed(sectionFeedParams(section, parent?.id))}
      />
      {categories.map((category) => {
        // This is 0 where the record has no count, and then the row shows no number at its right.
        const count = categoryCount(category);
        return (
          <ListRow
            key={category.id}
            label={category.name ?? ''}
            {...(!parent && { icon: categoryIcon(category.slug) })}
            right={count > 0 && <AppText variant="caption">{t('market.home.count', { count })}</AppText>}
            divider={category !== categories.at(-1)}
            onPress={() => open(category)}
          />
        );
      })}
    </Card>
  );
}

const styles = StyleSheet.create({
  card: { paddingHorizontal: spacing.screen },
  heading: { paddingTop: spacing.screen },
});
