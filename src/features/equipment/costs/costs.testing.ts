import type { Cost } from './costRecords';

/** A weekly row of the truck ET1, unless the test says otherwise. */
export const cost = (fields: Partial<Cost> = {}): Cost => ({
  ulid: 'C1',
  category: 'other',
  label: null,
  amount: 0,
  frequency: 'weekly',
  equipable: { type: 'truck', ulid: 'ET1' },
  weekly_cents: null,
  monthly_cents: null,
  ...fields,
});
