const list = ['ratecon', 'personal'] as const;

/** Whoever invalidates the list refreshes every personal check. */
export const rateconKeys = {
  list,
  item: (id: string) => [...list, id] as const,
  load: (load: string, document: string) => ['ratecon', 'load', load, document] as const,
};
