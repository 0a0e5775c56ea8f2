/*
 * Lets the user choose which truck or trailer the calculator reckons with. Each unit is a row with
 * its terms, and the one in use is ticked. A tap hands the ulid to onPick and leaves saving and
 * closing to the parent. Trailers get one more row for using none, and the last row starts a new
 * unit.
 */
import { View } from 'react-native';
import { ownershipLabel } from '@/features/equipment/labels';
import type { Unit, UnitType } from '@/features/equipment/records';
import { AppText, Check, colors, dotted, layout, Plus } from '@/kit';
import { TouchableRow } from '../shared/TouchableRow';
import { useFormats } from '../shared/useFormats';
import { SettingsSheet } from './SettingsSheet';

type UnitPickerProps = {
  type: UnitType;
  units: Unit[];
  /**
   * Null when none is in use; the row for no trailer is then ticked, provided there are trailers
   * to choose from.
   */
  inUse: Unit | null;
  /** With an empty ulid for no trailer. */
  onPick: (ulid: string) => void;
  onAdd: () => void;
  onClose: () => void;
};

export function UnitPicker({ type, units, inUse, onPick, onAdd, onClose }: UnitPickerProps) {
  const { t, money } = useFormats();
  const isTruck = type === 'truck';
  // An owned truck shows no payment, even if an amount is still stored with it. Trailers are given
  // no ownership here, so theirs is shown whenever there is an amount. A truck on credit reads
  // "Credit · $100.00/mo".
  const termsOf = (unit: Unit) => {
    const ownership = isTruck && 'ownership' in unit ? unit.ownership : null;
    const payment = ownership === 'owned' ? null : unit.loan_monthly_payment_cents;
    const monthly = typeof payment === 'number' && `${money(payment)}/${t('calcSettings.kind.monthly')}`;
    return dotted(isTruck && ownershipLabel(ownership, t), monthly);
  };
  return (
    <SettingsSheet
      title={t(isTruck ? 'calcSettings.pickTruck' : 'calcSettings.pickTrailer')}
      explain={t('calcSettings.pickExplain')}
      onClose={onClose}
    >
      <View>
        {units.map((unit, index) => (
          <PickerRow
            key={unit.ulid}
            title={`${t(`calc.${type}Label`)} ${unit.unit_number ?? ''}`}
            subtitle={termsOf(unit)}
            selected={unit.ulid === inUse?.ulid}
            onPress={() => onPick(unit.ulid)}
            divider={index > 0}
          />
        ))}
        {isTruck ? null : (
          <PickerRow title={t('calc.noTrailer')} selected={!inUse && units.length > 0} onPress={() => onPick('')} />
        )}
        <PickerRow add title={t(isTruck ? 'calcSettings.addTruck' : 'calcSettings.addTrailer')} onPress={onAdd} />
      </View>
    </SettingsSheet>
  );
}

type PickerRowProps = {
  title: string;
  subtitle?: string;
  selected?: boolean;
  add?: boolean;
  onPress: () => void;
  divider?: boolean;
};

/**
 * The divider is on unless turned off, which only the first unit's row does. The add row takes the
 * accent colour and a plus, and is never selected.
 */
const PickerRow = ({ title, subtitle, selected = false, add, onPress, divider = true }: PickerRowProps) => (
  <TouchableRow aria-selected={selected} onPress={onPress} divider={divider}>
    {add ? <Plus size={18} color={colors.accentPurple} /> : null}
    <View style={layout.fill}>
      <AppText variant="bodyStrong" color={add ? colors.accentPurple : colors.ink}>
        {title}
      </AppText>
      {subtitle ? <AppText variant="caption">{subtitle}</AppText> : null}
    </View>
    {selected ? <Check size={18} color={colors.accentPurple} strokeWidth={2.4} /> : null}
  </TouchableRow>
);
