/*
 * Converts between a stored expense, whose amount is a whole number, and the draft of typed text
 * that the sheet edits. draftOf opens a draft, withType changes its type, mistakesIn tells whether
 * it may be closed, and expenseOf makes it an expense again, which withExpense puts into the list.
 * All but draftOf, which takes a new id from the clock, depend on their arguments alone.
 */
import type { Translate } from '@/i18n/i18n';
import { parseAmount, parseRate, type Typed } from '@/kit';
import type { CalcExpense, ExpenseKind } from '../costs/calcSettings';

/**
 * The kind is only a start, which the user may change. Each key needs its text under
 * calcSettings.preset, and ExpenseType follows from this list.
 */
export const EXPENSE_PRESETS = [
  { key: 'safety', kind: 'weekly' },
  { key: 'dispatch', kind: 'gross_pct' },
  { key: 'cargo_insurance', kind: 'monthly' },
  { key: 'eld', kind: 'weekly' },
  { key: 'factoring', kind: 'gross_pct' },
  { key: 'driver_salary', kind: 'weekly' },
  { key: 'bonuses', kind: 'weekly' },
  { key: 'ifta', kind: 'per_mile' },
  { key: 'scales', kind: 'per_load' },
] as const satisfies { key: string; kind: ExpenseKind }[];

type Preset = (typeof EXPENSE_PRESETS)[number];
export type ExpenseType = Preset['key'] | 'custom';

/** An expense while it is being typed. */
type ExpenseDraft = { id: string; type: ExpenseType | null; name: string; kind: ExpenseKind; amount: string };

export const presetLabel = ({ key }: Preset, t: Translate): string => t(`calcSettings.preset.${key}`);

export function draftOf(expense: CalcExpense | null, defaultKind: ExpenseKind, t: Translate): ExpenseDraft {
  if (!expense) return { id: `expense-${Date.now()}`, type: null, name: '', kind: defaultKind, amount: '' };
  const { id, label, kind, amount } = expense;
  const written = kind === 'gross_pct' ? String(amount / 100) : (amount / 100).toFixed(2);
  // The key isn't stored, so a preset is recognised by its label in the current language. A label
  // that matches none opens as custom, with its text as the name.
  const type = EXPENSE_PRESETS.find((preset) => presetLabel(preset, t) === label)?.key ?? 'custom';
  return { id, type, name: label, kind, amount: amount === 0 ? '' : written };
}

export function withType(draft: ExpenseDraft, type: ExpenseType, t: Translate): ExpenseDraft {
  const preset = EXPENSE_PRESETS.find(({ key }) => key === type);
  // The typed amount stays. Custom empties the name and keeps the kind.
  return { ...draft, type, name: preset ? presetLabel(preset, t) : '', kind: preset?.kind ?? draft.kind };
}

/** In cents, or in hundredths of a per cent. */
export function amountOf({ kind, amount }: ExpenseDraft): Typed {
  if (kind !== 'gross_pct' && kind !== 'per_mile') return parseAmount(amount);
  // A rate may have a fraction that the store can't hold: 0.655 per mile is 65.5 cents and becomes
  // 66.
  const rate = parseRate(amount);
  return typeof rate === 'number' ? Math.round(rate) : rate;
}

/** What keeps an expense from being saved. A new one may be closed before anything was entered. */
export function mistakesIn(draft: ExpenseDraft, isNew: boolean) {
  const [name, amount] = [draft.name.trim(), amountOf(draft)];
  // Choosing custom and typing nothing still counts as untouched. Choosing a preset doesn't,
  // because it fills in the name, so the amount is then asked for.
  const isUntouched = isNew && !draft.amount.trim() && (draft.type === null || !name);
  const hasAmount = typeof amount === 'number' && amount > 0;
  return {
    lacksType: !isUntouched && draft.type === null,
    lacksName: !isUntouched && draft.type !== null && !name,
    lacksAmount: !isUntouched && !hasAmount,
  };
}

/** Null without a name or an amount: then nothing is saved. */
export function expenseOf(draft: ExpenseDraft): CalcExpense | null {
  const [label, amount] = [draft.name.trim(), amountOf(draft)];
  return label && typeof amount === 'number' && amount > 0 ? { id: draft.id, label, kind: draft.kind, amount } : null;
}

/** A known expense keeps its place, a new one comes last. */
export const withExpense = (expenses: CalcExpense[], saved: CalcExpense): CalcExpense[] =>
  expenses.some(({ id }) => id === saved.id)
    ? expenses.map((expense) => (expense.id === saved.id ? saved : expense))
    : [...expenses, saved];
