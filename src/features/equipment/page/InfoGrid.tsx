/*
 * Shows a unit's facts in a card of wrapping cells, with a dash for a value that isn't there. A
 * truck also gets its odometer, which gives way to an editor when pressed and comes back when the
 * editor calls onDone. Both kinds of cell draw their label and value through Fact.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useTexts } from '@/i18n/i18n';
import { AppText, Card, colors, formatDate, formatMiles, spacing, Touchable } from '@/kit';
import type { OwnUnit, Truck } from '../records';
import { OdometerEditor } from './OdometerEditor';

/** The facts of a unit, two to a row. */
export function InfoGrid({ own: { type, unit } }: { own: OwnUnit }) {
  const { t, language } = useTexts();
  // Plate B593 with state TX reads B593 (TX), and without a state just B593. A state without a
  // plate is dropped, and the cell shows the dash.
  const plate = unit.plate && unit.plate_state ? `${unit.plate} (${unit.plate_state})` : unit.plate;
  return (
    <Card style={styles.grid} testID="unit-facts">
      <InfoCell label={t('equipment.fields.unitNumber')} value={unit.unit_number} isFirst />
      <InfoCell label={t('equipment.fields.year')} value={String(unit.year || '')} />
      <InfoCell label={t('equipment.fields.make')} value={unit.make} isFirst />
      <InfoCell label={t('equipment.fields.model')} value={unit.model} />
      <InfoCell label={t('equipment.fields.vin')} value={unit.vin} isFirst selectable />
      <InfoCell label={t('equipment.fields.plate')} value={plate} selectable />
      {type === 'truck' ? <OdometerCell truck={unit} /> : null}
      {unit.purchase_date ? (
        <InfoCell label={t('equipment.fields.inService')} value={formatDate(unit.purchase_date, language)} />
      ) : null}
    </Card>
  );
}

type FactProps = { label: string; value: string | null; selectable?: boolean; color?: string };

/**
 * An empty string gets the dash just as null does, which is why a year of null or 0 can be passed
 * in as ''.
 */
const Fact = ({ label, value, selectable = false, color }: FactProps) => (
  <>
    <AppText variant="caption">{label}</AppText>
    <AppText variant="bodyStrong" color={color} numberOfLines={2} selectable={selectable} style={styles.value}>
      {value || '—'}
    </AppText>
  </>
);

const InfoCell = ({ isFirst, ...fact }: FactProps & { isFirst?: boolean }) => (
  <View style={[styles.cell, isFirst && styles.first]}>
    <Fact {...fact} />
  </View>
);

/**
 * The editor is mounted only while it is open, so each opening starts from the truck's current
 * miles and not from text left over from the last time.
 */
function OdometerCell({ truck }: { truck: Truck }) {
  const { t, language } = useTexts();
  const [isEditing, setIsEditing] = useState(false);
  if (isEditing) return <OdometerEditor truck={truck} onDone={() => setIsEditing(false)} />;
  return (
    <Touchable onPress={() => setIsEditing(true)} style={[styles.cell, styles.first]} testID="odometer-cell">
      <Fact
        label={t('equipment.fields.odometer')}
        value={formatMiles(truck.odometer, language)}
        color={colors.accentPurple}
      />
    </Touchable>
  );
}

/**
 * The two widths make 99% of a row, so isFirst belongs on the left cell of a pair: two cells of
 * 57% would not fit side by side.
 */
const styles = StyleSheet.create({
  grid: { flexDirection: 'row', flexWrap: 'wrap', paddingVertical: spacing.sm },
  cell: { width: '42%', gap: 2, paddingVertical: spacing.sm, paddingRight: spacing.xs },
  // Wide enough for the 17 characters of a VIN on a small phone.
  first: { width: '57%' },
  value: { fontVariant: ['tabular-nums'] },
});
