import { matchQuery, type QueryClient, type QueryKey } from '@tanstack/react-query';

const FIGURES: QueryKey[] = [['personal', 'insights'], ['money'], ['earnings']];
/** Whatever tells an odometer's reading moves the unit's mileage, and with it what is due. */
const READINGS: QueryKey[] = [['pti', 'mileage'], ['equipment'], ['service-schedule']];

/** What the server works out of other records: by the root of their keys, the keys of what follows from them. */
const FOLLOWING: { [Root in QueryKey[0]]?: QueryKey[] } = {
  // What is filed becomes an expense or an income of the own books.
  bank: [['personal'], ...FIGURES],
  dvirs: [['driver', 'equipment']],
  'emergency-contacts': [['badges']],
  // Which papers a unit must carry depends on who owns it.
  equipment: [...FIGURES, ...READINGS, ['cab']],
  // One that the company pays back is part of a statement.
  expenses: [['office'], ['money'], ['settlements']],
  facilities: [['facilities'], ['forum', 'stop-reviews']],
  fuel: [...FIGURES, ...READINGS],
  loads: [['driver', 'equipment'], ['money'], ['earnings'], ['settlements']],
  maintenance: [...FIGURES, ...READINGS],
  notifications: [['badges']],
  office: [['office'], ['expenses'], ['money'], ['settlements']],
  // Who drives for no company finds their own loads in the list, each with its statement.
  personal: [...FIGURES, ['loads']],
  pti: READINGS,
  settlements: [['money'], ['earnings'], ['loads']],
  // A paper also counts for the cab, the account's red dot and a service's date.
  wallet: [['cab'], ['badges'], ['service-schedule']],
};

/** After a write: reads again what is cached under the keys, together with all that the server computes from it. */
export function refreshRecords(client: QueryClient, ...queryKeys: QueryKey[]): Promise<void> {
  const changed = queryKeys.flatMap((queryKey) => [queryKey, ...(FOLLOWING[queryKey[0]] ?? [])]);
  return client.invalidateQueries({
    predicate: (query) => changed.some((queryKey) => matchQuery({ queryKey }, query)),
  });
}
