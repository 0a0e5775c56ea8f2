import type { PersonalInsights } from '../own/records';

/** What the finance card shows, each null where it is not known. Fewer than two are not worth a card. */
export function financeItems(insights: PersonalInsights, month: number, showBreakeven: boolean) {
  const { total_miles: miles, rpm_cents: rpm, cpm_cents: cpm, rpm_vs_cpm_cents: margin } = insights;
  const items = {
    gross: insights.gross_cents ?? null,
    expenses: insights.expenses_total_cents ?? null,
    miles: miles && miles > 0 ? miles : null,
    profit: insights.monthly.find((entry) => entry.month === month)?.net_cents ?? null,
    rates: showBreakeven && rpm != null && cpm && margin != null ? { rpm, cpm, margin } : null,
  };
  return Object.values(items).filter((item) => item !== null).length < 2 ? null : items;
}

export type FinanceItems = NonNullable<ReturnType<typeof financeItems>>;
