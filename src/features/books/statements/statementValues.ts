import { checkDate } from '@/core/form/typedDate';
import { centsToDollarsInput, dollarsToCents, parseAmount } from '@/kit';
import type { PickedImage } from '@/media/picked';
import { centsIn } from '../form/typed';
import type { Mistakes } from '../form/useEntryForm';
import type { StatementDraft, StatementLine, StatementTotals } from './records';

/** A line with its amount as it is typed. `id` is its place in the reading, and stays when others are removed. */
export type EditedLine = { id: number; line: StatementLine; amount: string };

/** Named as the server names them, so that its refusals find their fields. */
export const TEXT_FIELDS = [
  'employer_name',
  'period_start',
  'period_end',
  'net_cents',
  'gross_cents',
  'deductions_cents',
] as const;

export type StatementValues = Record<(typeof TEXT_FIELDS)[number], string> & {
  pages: PickedImage[];
  /** Null until a reading has brought some. */
  lines: EditedLine[] | null;
  upload: unknown;
};

/** Without these two the statement is saved as a typed-in one, with the pages that are on the screen. */
export const NO_READING = { lines: null, upload: null };

export const EMPTY_STATEMENT: StatementValues = {
  employer_name: '',
  period_start: '',
  period_end: '',
  net_cents: '',
  gross_cents: '',
  deductions_cents: '',
  pages: [],
  ...NO_READING,
};

/** What a recognised draft changes. Fields of which it says nothing keep what was typed. */
export function fromDraft(draft: StatementDraft): Partial<StatementValues> {
  const { carrier_name, period_start, net_cents, gross_cents } = draft;
  const period_end = draft.period_end ?? draft.statement_date;
  return {
    lines: draft.lines?.map((line, id) => ({ id, line, amount: centsToDollarsInput(line.amount_cents ?? 0) })) ?? null,
    ...(carrier_name && { employer_name: carrier_name }),
    ...(period_start && { period_start }),
    ...(period_end && { period_end }),
    ...(net_cents != null && { net_cents: centsToDollarsInput(net_cents) }),
    ...(gross_cents != null && { gross_cents: centsToDollarsInput(gross_cents) }),
    deductions_cents: centsToDollarsInput(draft.deductions_cents ?? 0),
  };
}

export const linesIn = (lines: EditedLine[]): StatementLine[] =>
  lines.map(({ line, amount }) => ({ ...line, amount_cents: centsIn(amount) }));

export const isUnreadable = (amount: string) => parseAmount(amount) === 'unreadable';

export const mistakesIn = (values: StatementValues, needsPages: boolean): Mistakes<StatementValues> => ({
  pages: needsPages && values.pages.length === 0 && 'vault.pagesRequired',
  employer_name: !values.employer_name.trim() && 'vault.employerRequired',
  period_start: checkDate(values.period_start),
  period_end: checkDate(values.period_end),
  net_cents: dollarsToCents(values.net_cents) === null && 'vault.netInvalid',
  gross_cents: isUnreadable(values.gross_cents) && 'expenses.amountInvalid',
  deductions_cents: isUnreadable(values.deductions_cents) && 'expenses.amountInvalid',
  lines: (values.lines ?? []).some(({ amount }) => isUnreadable(amount)) && 'expenses.amountInvalid',
});

export const totalsIn = (values: StatementValues): StatementTotals => ({
  employerName: values.employer_name,
  periodStart: values.period_start,
  periodEnd: values.period_end,
  netCents: centsIn(values.net_cents),
  grossCents: dollarsToCents(values.gross_cents),
  deductionsCents: dollarsToCents(values.deductions_cents),
});
