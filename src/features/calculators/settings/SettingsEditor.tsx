/*
 * Holds the calculator's settings while they are edited and connects the cards with their sheets.
 * A tap on a card sets the sheet state, from which the open picker or expense sheet is worked out.
 * What the sheet returns goes through save, first to the store and then to the state, and
 * usePricedEquipment prices the equipment again from the new settings.
 */
import { useState } from 'react';
import { showFailure } from '@/core/form/failures';
import { useRouter } from '@/core/screen/useRouter';
import type { UnitType } from '@/features/equipment/records';
import { type CalcSettings, saveCalcSettings } from '../costs/calcSettings';
import { usePricedEquipment } from '../costs/useCalcProfile';
import { EquipmentCard } from './EquipmentCard';
import { ExpenseCards } from './ExpenseCards';
import { ExpenseSheet } from './ExpenseSheet';
import { withExpense } from './expenseDraft';
import { SummaryCard } from './SummaryCard';
import { UnitPicker } from './UnitPicker';

/**
 * One string holds the open sheet and its subject, so two can't be open at once. The id after
 * "edit:" is looked up among the current expenses, and no sheet opens if it isn't there.
 */
type Sheet = `pick-${UnitType}` | 'new:weekly' | 'new:per_mile' | `edit:${string}`;

/** The cards of the calculator's settings and their sheets. Every change is saved at once. */
export function SettingsEditor({ stored }: { stored: CalcSettings }) {
  const router = useRouter();
  // The prop is only the starting value; from then on this state is what the screen shows.
  const [settings, setSettings] = useState(stored);
  const [sheet, setSheet] = useState<Sheet | null>(null);
  const costs = usePricedEquipment(settings);
  const { expenses } = settings;
  const edited = expenses.find(({ id }) => sheet === `edit:${id}`) ?? null;
  const picked = (['truck', 'trailer'] as const).find((type) => sheet === `pick-${type}`);

  const close = () => setSheet(null);
  // The order matters: if the store throws, neither the settings nor the sheet has changed, and
  // the typed values are still there for another try.
  const save = (changes: Partial<CalcSettings>) => {
    const changed = { ...settings, ...changes };
    try {
      saveCalcSettings(changed);
    } catch (failure) {
      // The calculator reads the store: it would price without a change that only this screen shows.
      return showFailure(failure);
    }
    setSettings(changed);
    close();
  };
  // Closes the picker first, so that it isn't still open on this screen behind the form for the
  // new unit.
  const addUnit = (type: UnitType) => {
    close();
    router.push({ pathname: '/equipment/new', params: { type } });
  };

  return (
    <>
      <EquipmentCard costs={costs} onAdd={addUnit} onChange={(type) => setSheet(`pick-${type}`)} />
      <ExpenseCards
        expenses={expenses}
        truck={costs.truck}
        onAdd={(kind) => setSheet(`new:${kind}`)}
        onEdit={(id) => setSheet(`edit:${id}`)}
      />
      {costs.isComplete ? <SummaryCard profile={costs.profile} /> : null}
      {picked ? (
        <UnitPicker
          type={picked}
          units={costs[`${picked}s`]}
          inUse={costs[picked]}
          onPick={(ulid) => save(picked === 'truck' ? { selectedTruckUlid: ulid } : { selectedTrailerUlid: ulid })}
          onAdd={() => addUnit(picked)}
          onClose={close}
        />
      ) : null}
      {edited || sheet?.startsWith('new:') ? (
        <ExpenseSheet
          expense={edited}
          defaultKind={sheet === 'new:per_mile' ? 'per_mile' : 'weekly'}
          onDone={(expense) => (expense ? save({ expenses: withExpense(expenses, expense) }) : close())}
          onDelete={edited ? () => save({ expenses: expenses.filter((expense) => expense !== edited) }) : undefined}
        />
      ) : null}
    </>
  );
}
