/*
 * Lays out everything known about the truck that the company has assigned: its name and plate, the
 * odometer, the planned service and the latest listed repairs. Each part below the head depends on
 * its own piece of the answer and disappears without it, so a carrier that shares little still
 * gets a whole screen. The texts about what is left or overdue are made by the helpers next door;
 * here only the choice between them is made.
 */
import { StyleSheet, View } from 'react-native';
import { vehicleName } from '@/core/catalog/vehicleName';
import { useTexts } from '@/i18n/i18n';
import {
  AppText,
  Card,
  colors,
  dotted,
  formatDate,
  formatMiles,
  Group,
  IconTile,
  joined,
  layout,
  spacing,
  Truck,
} from '@/kit';
import type { CompanyService, CompanyTruck } from './driverEquipment';
import { leftText, overdueText } from './leftText';
import { OdometerBlock } from './OdometerBlock';

/**
 * Counted from the front of the list in the order of the answer: of seven repairs the sixth and
 * seventh are left out.
 */
const SHOWN_REPAIRS = 5;

/**
 * Keyed by the service status. A status without an entry gives undefined, which leaves the dot
 * without a colour.
 */
const DOTS: Record<string, string> = { overdue: colors.danger, due_soon: colors.pickupPin, ok: colors.success };

/**
 * An absent `service` and an empty one differ: absent hides the group, while an empty list shows
 * it with a sentence that nothing is planned and without the footnote.
 */
export function TruckDetails({ truck }: { truck: CompanyTruck }) {
  const { t, language } = useTexts();
  const { plate, plate_state, odometer, service, maintenance } = truck;
  // The state is shown only together with a plate; without a plate both are left out.
  const vehicle = dotted(vehicleName(truck), plate && joined([plate, plate_state], ' '));
  return (
    <>
      <Card style={layout.row} testID="company-truck-head">
        <IconTile icon={Truck} color={colors.accentPurple} size={48} background={colors.indigoTint} />
        <View style={layout.texts}>
          <AppText variant="h2">{t('companyTruck.unit', { number: truck.unit_number })}</AppText>
          {vehicle ? <AppText variant="caption">{vehicle}</AppText> : null}
        </View>
      </Card>
      {odometer ? <OdometerBlock odometer={odometer} /> : null}
      {service ? (
        <Group
          title={t('companyTruck.service')}
          footnote={service.length > 0 ? t('companyTruck.serviceFootnote') : undefined}
        >
          {service.map((item, index) => (
            <PlannedRow key={item.ulid} item={item} divider={index > 0} />
          ))}
          {service.length === 0 ? (
            <AppText color={colors.muted} style={styles.row}>
              {t('companyTruck.noService')}
            </AppText>
          ) : null}
        </Group>
      ) : null}
      {maintenance.length > 0 ? (
        <Group title={t('companyTruck.repairs')}>
          {maintenance.slice(0, SHOWN_REPAIRS).map(({ ulid, description, completed_at, odometer_miles }, index) => (
            <View key={ulid} style={[styles.row, index > 0 && layout.ruleAbove]}>
              <AppText variant="bodyStrong" numberOfLines={2}>
                {description}
              </AppText>
              <AppText variant="caption">
                {dotted(
                  formatDate(completed_at, language),
                  odometer_miles != null && formatMiles(odometer_miles, language),
                )}
              </AppText>
            </View>
          ))}
        </Group>
      ) : null}
    </>
  );
}

/**
 * `divider` is false for the first row, so that the rule stands between rows and not above them
 * all.
 */
function PlannedRow({ item, divider }: { item: CompanyService; divider: boolean }) {
  const { t, language } = useTexts();
  // The status from the server decides, not the sign of the numbers. With 1,340 miles over and 12
  // days to go, an overdue item names only the miles, whereas an item with another status would
  // list both.
  const isOverdue = item.status === 'overdue';
  return (
    <View style={[styles.row, layout.row, divider && layout.ruleAbove]} testID={`company-truck-service-${item.ulid}`}>
      <View style={[styles.dot, { backgroundColor: DOTS[item.status] }]} />
      <View style={layout.texts}>
        <AppText variant="bodyStrong">{item.title}</AppText>
        <AppText variant="caption" color={isOverdue ? colors.danger : colors.muted}>
          {isOverdue ? overdueText(item, t, language) : leftText(item, t, language)}
        </AppText>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { gap: 2, paddingVertical: spacing.md },
  dot: { width: 10, height: 10, borderRadius: 5 },
});
