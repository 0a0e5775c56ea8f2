/*
 * Shows the truck and trailer that the calculator's costs are based on, and what they cost per
 * week. The priced equipment comes from the parent; the card keeps no state of its own and reports
 * taps through onAdd and onChange. When the units are known and no truck is among them, it offers
 * the way to the equipment screen. Otherwise UnitsInUse lists the units, with dashes for what is
 * lacking.
 */
import { StyleSheet, View } from 'react-native';
import { useRouter } from '@/core/screen/useRouter';
import { ownershipLabel, trailerIcon, truckIcon } from '@/features/equipment/labels';
import type { UnitType } from '@/features/equipment/records';
import { AppText, Button, ChevronRight, colors, IconTile, type LucideIcon, layout, spacing } from '@/kit';
import { UnreadCosts } from '../costs/UnreadCosts';
import type { PricedEquipment } from '../costs/useCalcProfile';
import { AutoRow } from '../shared/AutoRow';
import { TouchableRow } from '../shared/TouchableRow';
import { useFormats } from '../shared/useFormats';
import { SettingsCard } from './SettingsCard';

type UnitsProps = { costs: PricedEquipment; onChange: (type: UnitType) => void };

/**
 * The add button asks for a truck as long as none is in use, and for a trailer once there is one.
 */
export function EquipmentCard({ onAdd, ...units }: UnitsProps & { onAdd: (type: UnitType) => void }) {
  const { t } = useFormats();
  const router = useRouter();
  // A null truck means "no equipment" only when knowsUnits is true. Before that the card shows the
  // rows with dashes, so that it doesn't claim there is no truck.
  const { truck, knowsUnits } = units.costs;
  return (
    <SettingsCard
      title={t('calcSettings.equipmentTitle')}
      onAdd={() => onAdd(truck ? 'trailer' : 'truck')}
      testID="calc-equipment"
    >
      {knowsUnits && !truck ? (
        <>
          <AppText color={colors.muted}>{t('calc.noEquipment')}</AppText>
          <Button
            variant="secondary"
            label={t('calcSettings.fillEquipment')}
            onPress={() => router.push('/equipment')}
          />
        </>
      ) : (
        <UnitsInUse {...units} />
      )}
      <UnreadCosts costs={units.costs} />
    </SettingsCard>
  );
}

/**
 * A truck that isn't owned gets a payment line even without an amount, a trailer only with one.
 * The trailer's row appears only if there are trailers to choose from. The weekly sum stays a dash
 * until isComplete, so a partial sum never passes for the whole.
 */
function UnitsInUse({ costs: { truck, trailer, trailers, unitsWeeklyCents, isComplete }, onChange }: UnitsProps) {
  const { t, money } = useFormats();
  // Asks for a number rather than a truthy value: a payment of 0 is shown as money, and only a
  // missing one as a dash.
  const payment = (cents: number | null) => (
    <LabeledValue label={t('calcSettings.paymentMo')} value={typeof cents === 'number' ? money(cents) : '—'} />
  );
  return (
    <View>
      <UnitRow
        icon={truckIcon}
        title={`${t('calc.truckLabel')} ${truck?.unit_number ?? '—'}`}
        subtitle={truck && ownershipLabel(truck.ownership, t)}
        onPress={() => onChange('truck')}
        testID="calc-truck"
      />
      {truck && truck.ownership !== 'owned' ? payment(truck.loan_monthly_payment_cents) : null}
      {trailers.length > 0 ? (
        <UnitRow
          icon={trailerIcon(trailer?.trailer_type)}
          title={trailer ? `${t('calc.trailerLabel')} ${trailer.unit_number ?? ''}` : t('calc.noTrailer')}
          onPress={() => onChange('trailer')}
          divider
          testID="calc-trailer"
        />
      ) : null}
      {typeof trailer?.loan_monthly_payment_cents === 'number' ? payment(trailer.loan_monthly_payment_cents) : null}
      <AutoRow
        label={t('calcSettings.fromEquipment')}
        value={isComplete ? `${money(unitsWeeklyCents)} ${t('calcSettings.kind.weekly')}` : '—'}
        divider
      />
    </View>
  );
}

type UnitRowProps = {
  icon: LucideIcon;
  title: string;
  subtitle?: string | null;
  onPress: () => void;
  divider?: boolean;
  testID: string;
};

/**
 * Everything besides the icon and the texts goes on to TouchableRow as it came.
 */
function UnitRow({ icon: Icon, title, subtitle, ...row }: UnitRowProps) {
  const { t } = useFormats();
  return (
    <TouchableRow {...row}>
      <IconTile size={TILE}>
        <Icon size={20} color={colors.ink} />
      </IconTile>
      <View style={layout.fill}>
        <AppText variant="bodyStrong">{title}</AppText>
        {subtitle ? <AppText variant="caption">{subtitle}</AppText> : null}
      </View>
      <AppText variant="label" color={colors.accentPurple}>
        {t('calcSettings.change')}
      </AppText>
      <ChevronRight size={16} color={colors.muted3} />
    </TouchableRow>
  );
}

const LabeledValue = ({ label, value }: { label: string; value: string }) => (
  <View style={styles.underUnit}>
    <AppText variant="caption">{label}</AppText>
    <AppText variant="bodyStrong">{value}</AppText>
  </View>
);

/**
 * Sets both the icon's tile and the indent of the line below it, so the two change together. It
 * has to stand above styles, which reads it while the module loads.
 */
const TILE = 40;
const styles = StyleSheet.create({ underUnit: { paddingLeft: TILE + spacing.md, paddingBottom: spacing.md } });
