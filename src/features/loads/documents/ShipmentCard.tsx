/*
 * Shows the shipment in a section that starts open: a grid of five fields, and below it the rows
 * for the papers. Shipper and pickup date are read from the same stop, so they belong together.
 * Missing values are passed on as they are, and Field turns them into a dash.
 */
import { StyleSheet, View } from 'react-native';
import { useTexts } from '@/i18n/i18n';
import { Accordion, AppText, colors, formatDateTimeWithTz, numberFormat, Package, radius, spacing } from '@/kit';
import { inDrivingOrder } from '../places';
import type { Load } from '../records';
import { LoadActionRows } from './LoadActionRows';

/** What is carried, for whom, and with which papers. */
export function ShipmentCard({ load }: { load: Load }) {
  const { t, language } = useTexts();
  const { weight_lbs, commodity, reference_numbers } = load;
  const stops = inDrivingOrder(load.stops);
  // The first pickup in driving order, or else the first stop of any type. With no stops at all it
  // is undefined, hence the optional chaining below.
  const shipper = stops.find(({ type }) => type === 'pickup') ?? stops[0];
  // Testing for a number rather than for truth keeps a weight of 0. In English, 38000 becomes
  // "38,000".
  const weight = typeof weight_lbs === 'number' ? numberFormat(language).format(weight_lbs) : null;
  // A null weight skips the translation, so the unit never stands without a number.
  return (
    <Accordion
      title={t('loads.section.shipment')}
      icon={<Package size={18} color={colors.accentPurple} strokeWidth={2} />}
      defaultOpen
      testID="shipment-toggle"
    >
      <View style={styles.grid} testID="shipment-grid">
        <View style={styles.column}>
          <Field label={t('loads.field.shipper')} value={shipper?.location_name} />
          <Field label={t('loads.field.pickupDate')} value={formatDateTimeWithTz(shipper?.scheduled_at, language)} />
          <Field label={t('loads.field.references')} value={reference_numbers?.join(', ')} />
        </View>
        <View style={styles.rule} />
        <View style={styles.column}>
          <Field label={t('loads.field.weight')} value={weight && t('loads.weightLbs', { value: weight })} />
          <Field label={t('loads.field.commodity')} value={commodity} />
        </View>
      </View>
      <LoadActionRows load={load} />
    </Accordion>
  );
}

function Field({ label, value }: { label: string; value: string | null | undefined }) {
  // An empty text gets the dash too, such as the one that joining an empty list of references
  // gives.
  return (
    <View>
      <AppText variant="caption" numberOfLines={1}>
        {label}
      </AppText>
      <AppText variant="bodyStrong" numberOfLines={2}>
        {value || '—'}
      </AppText>
    </View>
  );
}

/**
 * The rule sets only its width; as a child of a row it stretches to the height of the columns.
 */
const styles = StyleSheet.create({
  grid: {
    flexDirection: 'row',
    gap: spacing.md,
    padding: spacing.md,
    borderRadius: radius.cardSm,
    backgroundColor: colors.bgAlt,
  },
  column: { flex: 1, gap: spacing.md },
  rule: { width: StyleSheet.hairlineWidth, backgroundColor: colors.hairline3 },
});
