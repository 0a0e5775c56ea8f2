/*
 * Shows one section of the agreement as a titled card. A section holds either single fields, drawn
 * as one grid, or rows, where each item gets its own outlined grid.
 */
import { StyleSheet, View } from 'react-native';
import { useTexts } from '@/i18n/i18n';
import { AppText, Card, colors, layout, radius, spacing } from '@/kit';
import { FieldGrid } from './FieldGrid';
import type { PersonalSection } from './records';

/** What the office has filled in under one title. */
export function SectionCard({ section }: { section: PersonalSection }) {
  return (
    <Card style={layout.stack} testID={`section-${section.key}`}>
      <AppText variant="h3" role="heading">
        {section.title}
      </AppText>
      <Content fields={section.fields} rows={section.rows} />
    </Card>
  );
}

function Content({ fields, rows }: Pick<PersonalSection, 'fields' | 'rows'>) {
  const { t } = useTexts();
  // Fields win if both are present. An empty list of fields still counts as present and gives an
  // empty grid, while the note appears only when fields are null and rows are null or empty.
  if (fields) return <FieldGrid fields={fields} />;
  if (!rows?.length) return <AppText variant="caption">{t('personalData.nothingYet')}</AppText>;
  // Rows carry no key of their own, so their position serves as one: two rows get '0' and '1'.
  return Object.entries(rows).map(([place, row]) => (
    <View key={place} style={styles.item}>
      <FieldGrid fields={row} />
    </View>
  ));
}

const styles = StyleSheet.create({
  item: { padding: spacing.md, borderWidth: 1, borderColor: colors.hairline, borderRadius: radius.cardSm },
});
