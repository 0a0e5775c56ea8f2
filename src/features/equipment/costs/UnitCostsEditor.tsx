/*
 * Shows what a truck or trailer costs in three cards and opens the matching form when a line or an
 * add button is pressed. The rows are resolved into slots and custom rows on each render; a single
 * `sheet` state says which form is open, so there is one at most. That state names a slot or holds
 * a custom row, and openSheet turns it into a form whose onClosed sets it back to null.
 */
import { useState } from 'react';
import { useTexts } from '@/i18n/i18n';
import { AppText, amountOrDash, colors, spacing } from '@/kit';
import type { UnitRef } from '@/wallet/records';
import type { Truck } from '../records';
import { CostCard, CostLine } from './CostCard';
import { CustomCostForm } from './CustomCostForm';
import type { Cost } from './costRecords';
import { type CostUnit, costUnitOf, isVariableRate, rateText } from './costUnits';
import { annualCosts } from './economics';
import { FixedCostForm } from './FixedCostForm';
import { dailyLine } from './perDay';
import { RateCostForm } from './RateCostForm';
import { type CostSlot, customRows, resolveSlots } from './slots';
import { TRUCK_RATES, TruckRatesForm } from './TruckRatesForm';

type UnitCostsEditorProps = { rows: Cost[]; owner: UnitRef; truck: Truck | null; financed: boolean };
/**
 * A string names a slot or the truck's rates. An object means a custom cost: with `cost` it edits
 * that row, without it a new one starts in `defaultUnit`.
 */
type Sheet = CostSlot | 'variable' | { cost?: Cost; defaultUnit: CostUnit };

/** A unit's fixed costs, variable costs and depreciation, and the sheet of the one that is being edited. */
export function UnitCostsEditor({ rows, owner, truck, financed }: UnitCostsEditorProps) {
  const { t, language } = useTexts();
  const [sheet, setSheet] = useState<Sheet | null>(null);
  const slots = resolveSlots(rows);
  const custom = customRows(rows);
  const money = (cents: number | null) => amountOrDash(cents, language);
  // Keeps the order of TRUCK_RATES. A stored 0 counts as a rate further down: the line stays
  // without a value only when all three are null or undefined.
  const rates = truck ? TRUCK_RATES.map((rate) => truck[rate]) : [];

  const slotLine = (slot: CostSlot, label: string) => {
    const row = slots[slot];
    // Depreciation gets no daily line, so its yearly amount has to name its unit. A yearly
    // insurance of 36500 cents without dates shows the plain amount, as its caption already says
    // $1.00 a day over 365 days.
    const isDated = slot !== 'depreciation';
    // The daily line tells the period of a yearly amount; any other says its own.
    const amountOf = (cost: Cost) =>
      isDated && costUnitOf(cost) === 'per_year' ? money(cost.amount) : rateText(cost, t, language);
    // A row with an amount of 0 shows no value, just like a slot without a row.
    return (
      <CostLine
        key={slot}
        label={label}
        caption={isDated && row ? dailyLine(row, t, language) : undefined}
        value={row?.amount ? amountOf(row) : undefined}
        onPress={() => setSheet(slot)}
        testID={`cost-slot-${slot}`}
      />
    );
  };
  // The label falls back with ||, so an empty text gets the general name too, not only null.
  const customLine = (cost: Cost) => (
    <CostLine
      key={cost.ulid}
      label={cost.label || t('equipment.costs.customName')}
      value={rateText(cost, t, language)}
      onPress={() => setSheet({ cost, defaultUnit: 'per_week' })}
      testID={`cost-custom-${cost.ulid}`}
    />
  );

  // Objects are sorted out first, which leaves plain strings for the comparisons below. Slots are
  // looked up here at render time, so an open form receives the row from the current `rows`, not
  // the one from when it was pressed.
  function openSheet(open: Sheet) {
    const form = { owner, onClosed: () => setSheet(null) };
    if (typeof open === 'object') return <CustomCostForm {...form} cost={open.cost} defaultUnit={open.defaultUnit} />;
    if (open === 'variable') return truck && <TruckRatesForm truck={truck} onClosed={form.onClosed} />;
    if (open === 'depreciation') return <RateCostForm {...form} cost={slots[open]} />;
    // The key ties the form's state to its slot: going straight from one slot to another mounts a
    // new form instead of carrying over what was typed.
    return <FixedCostForm {...form} key={open} slot={open} cost={slots[open]} />;
  }

  // Custom rows are split by one predicate and its negation, so each stands in exactly one card. A
  // share of the gross is neither per mile nor per day and therefore lands among the fixed costs.
  return (
    <>
      <CostCard
        title={t('equipment.costs.fixedTitle')}
        note={t('equipment.costs.fixedExplain')}
        onAdd={() => setSheet({ defaultUnit: 'per_week' })}
        testID="costs-fixed"
      >
        {annualCosts(truck !== null).map((slot) => slotLine(slot, t(`wallet.type.${slot}`)))}
        {custom.filter((cost) => !isVariableRate(cost)).map(customLine)}
      </CostCard>
      <CostCard
        title={t('equipment.costs.variableTitle')}
        note={t('equipment.economics.variableExplain')}
        onAdd={() => setSheet({ defaultUnit: 'per_mile' })}
        testID="costs-variable"
      >
        {truck ? (
          <CostLine
            label={t('equipment.costs.fuelMaint')}
            value={rates.some((rate) => rate != null) ? `${rates.map(money).join(' · ')}/mi` : undefined}
            onPress={() => setSheet('variable')}
            testID="cost-rates"
          />
        ) : null}
        {custom.filter(isVariableRate).map(customLine)}
      </CostCard>
      <CostCard
        title={t('equipment.costs.depreciationTitle')}
        note={t('equipment.costs.explain.depreciation')}
        testID="costs-depreciation"
      >
        {financed ? (
          <AppText variant="caption" color={colors.warning} style={{ marginBottom: spacing.sm }}>
            {t('equipment.costs.depFinancedHint')}
          </AppText>
        ) : null}
        {slotLine('depreciation', t('equipment.costs.depreciationTitle'))}
      </CostCard>
      {sheet ? openSheet(sheet) : null}
    </>
  );
}
