import type { PersonalStatement } from '../own/records';
import type { StatementLine } from './records';

export const VAULT_CHART_LIMIT = 8;

const SIGNS: Record<string, number> = { load: 1, addition: 1, deduction: -1 };

/** By how much the lines come to more than the net pay; null when they agree, or when there is no net. */
export function statementMismatch(lines: StatementLine[], netCents: number | null): number | null {
  if (netCents === null) return null;
  return lines.reduce((sum, line) => sum + (SIGNS[line.kind] ?? 0) * line.amount_cents, -netCents) || null;
}

/** The latest statements of one employer or of all, oldest first, and the names of all employers. */
export function buildStatementChart(
  statements: PersonalStatement[],
  employer: string | null,
  limit = VAULT_CHART_LIMIT,
) {
  const visible = statements
    .filter(({ employer_name }) => !employer || employer_name === employer)
    .sort((a, b) => Number(a.period_start > b.period_start) - Number(a.period_start < b.period_start))
    .slice(-limit);
  return { visible, employers: [...new Set(statements.map(({ employer_name }) => employer_name))].sort() };
}
