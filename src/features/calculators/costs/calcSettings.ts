import { isRecord, parseJson, textOrNull } from '@/core/api/json';
import { kv } from '@/platform/storage/kv';
import { round, toMonthly, toWeekly } from '../shared/round';

export const CUSTOM_EXPENSE_KINDS = ['weekly', 'monthly', 'per_mile', 'per_load', 'gross_pct'] as const;
export type ExpenseKind = (typeof CUSTOM_EXPENSE_KINDS)[number];

/** The amount is in cents, or in hundredths of a per cent for a share of the gross. */
export type CalcExpense = { id: string; label: string; kind: ExpenseKind; amount: number };

export type CalcSettings = {
  expenses: CalcExpense[];
  /** Null until the user chooses: the first truck counts. */
  selectedTruckUlid: string | null;
  /** Null until the user chooses: the first trailer counts. Empty for no trailer at all. */
  selectedTrailerUlid: string | null;
};

/** Belongs to the phone: it stays when somebody else signs in. */
const KEY = 'calc.settings.v2';

export const defaultCalcSettings = (): CalcSettings => ({
  expenses: [],
  selectedTruckUlid: null,
  selectedTrailerUlid: null,
});

function repairExpense(entry: unknown, position: number): CalcExpense {
  const { id, label, kind, amount } = isRecord(entry) ? entry : ({} as Record<string, unknown>);
  return {
    id: textOrNull(id) || `expense-${position}`,
    label: textOrNull(label) ?? '',
    kind: CUSTOM_EXPENSE_KINDS.find((known) => known === kind) ?? 'weekly',
    amount: typeof amount === 'number' && Number.isFinite(amount) && amount >= 0 ? round(amount) : 0,
  };
}

/** The stored settings, repaired field by field. Null when the store fails: defaults must not be saved over them. */
export function loadCalcSettings(): CalcSettings | null {
  let stored: unknown;
  try {
    stored = parseJson(kv.get(KEY) ?? '');
  } catch {
    return null;
  }
  if (!isRecord(stored)) return defaultCalcSettings();
  const entries: unknown[] = Array.isArray(stored.expenses) ? stored.expenses : [];
  return {
    expenses: entries.filter((entry) => entry && typeof entry === 'object').map(repairExpense),
    selectedTruckUlid: textOrNull(stored.selectedTruckUlid),
    selectedTrailerUlid: textOrNull(stored.selectedTrailerUlid),
  };
}

/** Throws when the store does. */
export const saveCalcSettings = (settings: CalcSettings): void => kv.set(KEY, JSON.stringify(settings));

export const isFixed = ({ kind }: CalcExpense): boolean => kind === 'weekly' || kind === 'monthly';

/** Of a fixed expense. Each monthly one is rounded by itself, so that the lines add up to the total. */
export const weeklyCentsOf = ({ kind, amount }: CalcExpense): number =>
  kind === 'monthly' ? toWeekly(amount) : amount;

export const fixedWeeklyTotalCents = ({ expenses }: CalcSettings): number =>
  expenses.filter(isFixed).reduce((total, expense) => total + weeklyCentsOf(expense), 0);

/** No screen shows it yet. */
export const fixedMonthlyTotalCents = (settings: CalcSettings): number => toMonthly(fixedWeeklyTotalCents(settings));

const totalOf =
  (wanted: ExpenseKind) =>
  ({ expenses }: CalcSettings): number =>
    expenses.reduce((total, { kind, amount }) => (kind === wanted ? total + amount : total), 0);

export const perMileTotalCents = totalOf('per_mile');
export const perLoadTotalCents = totalOf('per_load');
export const grossBpsTotal = totalOf('gross_pct');

export const hasAnyCosts = (settings: CalcSettings): boolean =>
  [fixedWeeklyTotalCents, perMileTotalCents, perLoadTotalCents, grossBpsTotal].some((total) => total(settings) > 0);
