const all = ['loads'] as const;

/** Whoever invalidates `all` refreshes the list, every load and every period's totals. */
export const loadsKeys = {
  all,
  /** Filled by the read of the list, while that waits for its further pages. */
  firstPage: [...all, 'pages', 'first'] as const,
  detail: (ulid: string) => [...all, ulid] as const,
  metrics: (period: string, offset: number) => [...all, 'metrics', period, offset] as const,
};
