/*
 * Lists the user's own expenses in two cards, fixed and variable, and puts the truck's rates per
 * mile at the top of the variable one. It holds no state: a tap on a row hands the expense's id to
 * onEdit, and an add button hands onAdd the kind that a new expense starts with. TruckRates shows
 * the rates, or leads to the truck's page when none was entered.
 */
import { View } from 'react-native';
import { useRouter } from '@/core/screen/useRouter';
import type { Truck } from '@/features/equipment/records';
import { AppText, ChevronRight, colors, layout } from '@/kit';
import { type CalcExpense, isFixed } from '../costs/calcSettings';
import { truckRates } from '../costs/profile';
import { AutoRow } from '../shared/AutoRow';
import { TouchableRow } from '../shared/TouchableRow';
import { useFormats } from '../shared/useFormats';
import { SettingsCard } from './SettingsCard';

type ExpenseCardsProps = {
  expenses: CalcExpense[];
  truck: Truck | null;
  onAdd: (kind: 'weekly' | 'per_mile') => void;
  onEdit: (id: string) => void;
};

/** The owner's own expenses: those that come every week, and those that grow with the work. */
export function ExpenseCards({ expenses, truck, onAdd, onEdit }: ExpenseCardsProps) {
  const { t, money } = useFormats();
  // Amounts are whole numbers whose unit depends on the kind: a gross_pct of 850 reads 8.5%, while
  // 1500 of another kind is cents and reads $15.00.
  const expenseRow = ({ id, label, kind, amount }: CalcExpense, divider: boolean) => (
    <TouchableRow key={id} onPress={() => onEdit(id)} divider={divider}>
      <AppText style={layout.fill}>{label || t('calcSettings.customName')}</AppText>
      <AppText variant="bodyStrong">
        {kind === 'gross_pct' ? `${amount / 100}%` : `${money(amount)} ${t(`calcSettings.kind.${kind}`)}`}
      </AppText>
      <ChevronRight size={16} color={colors.muted3} />
    </TouchableRow>
  );
  // Both lists come from the same test, so an expense lands in exactly one card. Changing its kind
  // in the sheet can move it to the other.
  const fixed = expenses.filter(isFixed);
  const variable = expenses.filter((expense) => !isFixed(expense));
  return (
    <>
      <SettingsCard
        title={t('calcSettings.fixedTitle')}
        note={t('calcSettings.fixedHint')}
        onAdd={() => onAdd('weekly')}
        testID="calc-fixed"
      >
        {fixed.length > 0 ? <View>{fixed.map((expense, index) => expenseRow(expense, index > 0))}</View> : null}
      </SettingsCard>
      <SettingsCard
        title={t('calcSettings.variableTitle')}
        note={t('calcSettings.variableHint')}
        onAdd={() => onAdd('per_mile')}
        testID="calc-variable"
      >
        {truck || variable.length > 0 ? (
          <View>
            {truck ? <TruckRates truck={truck} /> : null}
            {variable.map((expense, index) => expenseRow(expense, index > 0 || truck !== null))}
          </View>
        ) : null}
      </SettingsCard>
    </>
  );
}

/**
 * The rates shown come from truckRates, which fills gaps: a truck with only a loaded rate of 60
 * cents shows $0.60 for empty miles too, and $0.00 for maintenance.
 */
function TruckRates({ truck }: { truck: Truck }) {
  const { t, perMile } = useFormats();
  const router = useRouter();
  // Only tells whether any of the three rates was entered; its value isn't shown. An entered 0
  // counts, since ?? passes over null and undefined alone.
  const entered =
    truck.fuel_loaded_per_mile_cents ?? truck.fuel_empty_per_mile_cents ?? truck.maintenance_per_mile_cents;
  const rates = truckRates(truck);
  return (
    <>
      <AppText variant="caption">{t('calcSettings.autoFromTruck', { unit: truck.unit_number ?? '' })}</AppText>
      {typeof entered === 'number' ? (
        <>
          <AutoRow label={t('calcSettings.loadedMiles')} value={perMile(rates.fuelLoadedCentsPerMile)} />
          <AutoRow label={t('calcSettings.emptyMiles')} value={perMile(rates.fuelEmptyCentsPerMile)} divider />
          <AutoRow label={t('calcSettings.maintenanceShort')} value={perMile(rates.maintenanceCentsPerMile)} divider />
        </>
      ) : (
        <TouchableRow onPress={() => router.push({ pathname: '/equipment/[ulid]', params: { ulid: truck.ulid } })}>
          <AppText variant="label" color={colors.accentPurple} style={layout.fill}>
            {t('calcSettings.unitCostsMissing')}
          </AppText>
        </TouchableRow>
      )}
    </>
  );
}
