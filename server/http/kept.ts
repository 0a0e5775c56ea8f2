/** One run of the server. A reset begins another, and what was kept for this one is gone. */
export type Run = { run: object };

/** What the routes of one subject keep, such as its loads: made when first asked for, and anew after a reset. */
export function kept<T>(create: () => T): (run: Run) => T {
  const records = new WeakMap<object, { value: T }>();
  return ({ run }) => {
    const record = records.get(run) ?? { value: create() };
    records.set(run, record);
    return record.value;
  };
}

/** The same for records of which everybody has their own. */
export function keptForEach<Person extends { id: number }, T>(
  create: (person: Person) => T,
): (run: Run, person: Person) => T {
  const recordsOf = kept(() => new Map<number, T>());
  return (run, person) => {
    const records = recordsOf(run);
    const record = records.get(person.id) ?? create(person);
    records.set(person.id, record);
    return record;
  };
}
