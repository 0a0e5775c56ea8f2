export const personalKeys = {
  all: ['personal'],
  loads: ['personal', 'loads'],
  expenses: ['personal', 'expenses'],
  statements: ['personal', 'statements'],
  statementSummary: (year?: number) => ['personal', 'statement-summary', year],
  statementSelection: (employer: string | null, count: number) => [
    'personal',
    'statement-selection',
    employer ?? '',
    count,
  ],
  aiQuota: ['personal', 'ai-quota'],
  insights: (year: number) => ['personal', 'insights', year],
  awayDays: (year: number) => ['personal', 'away-days', year],
  taxPackages: ['personal', 'tax-packages'],
  taxPackage: (ulid: string | null) => ['personal', 'tax-package', ulid ?? 'none'],
} as const;
