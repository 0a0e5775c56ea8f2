/**
 * Keys under which the own books are cached; all begin with `personal`, so refreshing `all`
 * reaches every one, own lumpers included.
 */
export const personalKeys = {
  all: ['personal'],
  loads: ['personal', 'loads'],
  expenses: ['personal', 'expenses'],
  statements: ['personal', 'statements'],
  statementSummary: (year?: number) => ['personal', 'statement-summary', year] as const,
  // Null, meaning all employers, shares its key with an empty name.
  statementSelection: (employer: string | null, count: number) =>
    ['personal', 'statement-selection', employer ?? '', count] as const,
  aiQuota: ['personal', 'ai-quota'],
  insights: (year: number) => ['personal', 'insights', year] as const,
  awayDays: (year: number) => ['personal', 'away-days', year] as const,
  taxPackages: ['personal', 'tax-packages'],
  taxPackage: (ulid: string | null) => ['personal', 'tax-package', ulid ?? 'none'] as const,
} as const;
