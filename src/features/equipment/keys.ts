const all = ['equipment'] as const;
const allTrucks = [...all, 'trucks'] as const;
const allTrailers = [...all, 'trailers'] as const;

/** Whoever invalidates a key refreshes every query whose key begins with it. */
export const equipmentKeys = {
  all,
  allTrucks,
  allTrailers,
  trucks: (archived = false) => [...allTrucks, { archived }] as const,
  truck: (ulid: string) => [...allTrucks, ulid] as const,
  trailers: (archived = false) => [...allTrailers, { archived }] as const,
  trailer: (ulid: string) => [...allTrailers, ulid] as const,
  costs: [...all, 'costs', 'summary'] as const,
  costRows: [...all, 'costs', 'rows'] as const,
};
