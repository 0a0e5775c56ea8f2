const all = ['pti'] as const;

/** The mileage history lies under this root too: the server takes a reading from each inspection. */
export const ptiKeys = {
  all,
  list: (ulid: string) => [...all, 'list', ulid] as const,
  mileage: (ulid: string) => [...all, 'mileage', ulid] as const,
};
