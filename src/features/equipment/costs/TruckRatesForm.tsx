/*
 * Edits the three per-mile rates of a truck in one sheet. The key list shapes the starting texts,
 * the checks, the parsed values and the two sets of stored rates, so that these objects share the
 * same keys. Saving parses the texts, waits for the latest truck, and sends that truck's rates
 * with the user's changes laid over them.
 */
import { useState } from 'react';
import { useTexts } from '@/i18n/i18n';
import { FieldRow, TextField } from '@/kit';
import { CostSheet } from '../editing/CostSheet';
import { AMOUNT_INPUT, centsText, changedFields, checkRate, mistakesIn, roundedRate } from '../editing/typedFields';
import { useSheetForm } from '../editing/useSheetForm';
import { useUpdateTruck } from '../mutations';
import { useLatestUnit } from '../queries';
import type { Truck } from '../records';

const LOADED = 'fuel_loaded_per_mile_cents';
const EMPTY = 'fuel_empty_per_mile_cents';
const MAINTENANCE = 'maintenance_per_mile_cents';

/** In the order in which they are shown. */
export const TRUCK_RATES = [LOADED, EMPTY, MAINTENANCE] as const;

/**
 * Naming the keys one by one gives the result an exact type; a new rate has to be added here as
 * well as to TRUCK_RATES.
 */
const eachRate = <Value,>(of: (rate: (typeof TRUCK_RATES)[number]) => Value) => ({
  [LOADED]: of(LOADED),
  [EMPTY]: of(EMPTY),
  [MAINTENANCE]: of(MAINTENANCE),
});

/**
 * A rate that is absent becomes null, so that absent and null compare as the same.
 */
const ratesOf = (truck: Truck) => eachRate((rate) => truck[rate] ?? null);

/** What fuel and maintenance cost by the mile; these stand on the truck's own record. */
export function TruckRatesForm({ truck, onClosed }: { truck: Truck; onClosed: () => void }) {
  const { t } = useTexts();
  const { mutateAsync: update } = useUpdateTruck(truck.ulid);
  const latest = useLatestUnit(truck.ulid);
  // State keeps the truck of the first render. A later `truck` prop doesn't move the baseline that
  // the typed rates are compared with.
  const [opened] = useState(truck);
  const form = useSheetForm({
    title: t('equipment.costs.fuelMaint'),
    // A stored 0 is a rate of its own, and must not come back as none.
    initial: eachRate((rate) => (truck[rate] === 0 ? '0.00' : centsText(truck[rate]))),
    check: (values) =>
      mistakesIn(
        values,
        eachRate(() => checkRate),
        t,
      ),
    save: async (values) => {
      const typed = eachRate((rate) => roundedRate(values[rate]));
      const now = await latest.truck();
      // Later spreads win. If the sheet opened with 50, 40 and 10, the latest truck has 55, 40 and
      // 10, and the only change is maintenance to 12, then 55, 40 and 12 are sent.
      await update({ unit_number: now.unit_number ?? '', ...ratesOf(now), ...changedFields(typed, ratesOf(opened)) });
    },
    onClosed,
  });
  return (
    <CostSheet
      title={t('equipment.costs.fuelMaint')}
      explain={t('equipment.economics.variableExplain')}
      {...form.sheet}
    >
      <FieldRow>
        <TextField label={t('equipment.economics.fuelLoaded')} {...AMOUNT_INPUT} {...form.field(LOADED, EMPTY)} />
        <TextField label={t('equipment.economics.fuelEmpty')} {...AMOUNT_INPUT} {...form.field(EMPTY, MAINTENANCE)} />
      </FieldRow>
      <TextField label={t('equipment.economics.maintenance')} {...AMOUNT_INPUT} {...form.field(MAINTENANCE)} />
    </CostSheet>
  );
}
