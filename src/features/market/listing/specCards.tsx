/*
 * Draws the rows that specs.ts has prepared, once as a grid of a few key facts with icons and once
 * as a full list under section headings. Both cards take finished labels and values and do no
 * formatting of their own, so what counts as stated is decided before they are called.
 */
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import {
  AppText,
  Calendar,
  Card,
  Cog,
  colors,
  Fuel,
  Gauge,
  Hash,
  IconTile,
  Info,
  ListRow,
  type LucideIcon,
  layout,
  SlidersHorizontal,
  spacing,
  Truck,
  useLineLimit,
} from '@/kit';
import type { ListingSpecRow, ListingSpecSection } from './specs';

/**
 * Looked up by the row's key. A key that is not here, such as condition or axle_config, gets the
 * Info icon.
 */
const KEY_SPEC_ICONS: Partial<Record<string, LucideIcon>> = {
  year: Calendar,
  mileage: Gauge,
  body_type: Truck,
  make: Hash,
  transmission: SlidersHorizontal,
  engine: Cog,
  fuel_type: Fuel,
};

export function KeySpecsCard({ rows }: { rows: ListingSpecRow[] }) {
  const lines = useLineLimit();
  // Without rows there is no card at all, not an empty frame.
  return rows.length > 0 ? (
    <Card style={styles.grid} testID="listing-key-specs">
      {rows.map(({ key, label, value }) => {
        const Icon = KEY_SPEC_ICONS[key] ?? Info;
        // The key alone may repeat, or be empty for an attribute with neither key nor label, so
        // label and value are joined to it to tell the rows apart.
        return (
          <View key={`${key} ${label} ${value}`} style={styles.cell}>
            <IconTile icon={Icon} color={colors.accentPurple} />
            <View style={layout.fill}>
              <AppText variant="caption" numberOfLines={1}>
                {label}
              </AppText>
              <AppText variant="bodyStrong" numberOfLines={lines}>
                {value}
              </AppText>
            </View>
          </View>
        );
      })}
    </Card>
  ) : null;
}

export function SpecsCard({ sections }: { sections: ListingSpecSection[] }) {
  // A long value wraps, and leaves its label some room.
  const maxWidth = useWindowDimensions().width / 2;
  // The divider is left out after the last row of each section. The test compares the row objects
  // themselves, so rows must stay the same array while drawing. On a window 400 wide, a value
  // takes at most 200.
  return (
    <Card padded={false} style={styles.list}>
      {sections.map(({ id, label, rows }) => (
        <View key={id}>
          <AppText variant="micro" style={styles.section}>
            {label}
          </AppText>
          {rows.map((row) => (
            <ListRow
              key={`${row.key} ${row.label} ${row.value}`}
              label={row.label}
              divider={row !== rows.at(-1)}
              right={
                <AppText variant="bodyStrong" align="right" selectable style={{ maxWidth }}>
                  {row.value}
                </AppText>
              }
            />
          ))}
        </View>
      ))}
    </Card>
  );
}

/**
 * Two cells of 50% fill a line, so six facts make three lines. The space between them is padding
 * inside the cell, as a columnGap would push the second cell to the next line.
 */
const styles = StyleSheet.create({
  grid: { flexDirection: 'row', flexWrap: 'wrap', rowGap: spacing.md },
  cell: { width: '50%', flexDirection: 'row', alignItems: 'center', gap: spacing.sm, paddingRight: spacing.xs },
  list: { paddingHorizontal: spacing.screen },
  section: { paddingTop: spacing.screen },
});
