/*
 * Shows calculation templates as a row of cards that scrolls sideways. The cards are for reading
 * only and have no press handler. Of the recurring costs just their count is shown, and a template
 * without that field counts as 0.
 */
import { ScrollView, StyleSheet } from 'react-native';
import { useTexts } from '@/i18n/i18n';
import { AppText, Badge, Card, spacing } from '@/kit';
import type { CalculationTemplate } from './records';

export function TemplateStrip({ templates }: { templates: CalculationTemplate[] }) {
  const { t } = useTexts();
  return (
    <ScrollView
      horizontal
      showsHorizontalScrollIndicator={false}
      style={styles.strip}
      contentContainerStyle={styles.cards}
    >
      {templates.map(({ key, name, description, recurring_costs }) => (
        <Card key={key} elevation="list" style={styles.card} testID={`template-${key}`}>
          <AppText variant="cardTitle" numberOfLines={1}>
            {name}
          </AppText>
          <AppText variant="caption" numberOfLines={3} style={styles.description}>
            {description}
          </AppText>
          <Badge>{t('calculations.rowsCount', { count: recurring_costs?.length ?? 0 })}</Badge>
        </Card>
      ))}
    </ScrollView>
  );
}

/**
 * The strip's negative margin and the padding of its content are equal, so the first card lines up
 * with the rest of the screen while scrolled cards run to its edge. The growing description pushes
 * the badge to the bottom of its card.
 */
const styles = StyleSheet.create({
  // To the screen's edges, with room for the cards' shadows.
  strip: { flexGrow: 0, marginHorizontal: -spacing.screen },
  cards: { gap: spacing.md, paddingHorizontal: spacing.screen, paddingVertical: spacing.xs },
  card: { width: 210, gap: spacing.sm },
  description: { flexGrow: 1 },
});
