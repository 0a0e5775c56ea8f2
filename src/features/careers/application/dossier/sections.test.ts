/*
 * Checks what each tested section loads into the form and what body it sends back. The schemas are
 * built by `dossierSection` with real texts and small options, then `load` and `dump` are called
 * directly, without drawing a form.
 */
import { t } from '@/i18n/i18n';
import type { Values } from '../form/schema';
import { dossierSection } from './sections';

/**
 * Only "ts" has a name here, so the other kinds of experience must fall back to their key, as
 * "dbl" does below.
 */
const section = (key: string) =>
  dossierSection(key, t, { license_classes: ['A'], experience: { ts: 'Semi' }, states: {} });

test('the SSN is never shown, and is sent only when one was typed', () => {
  // The stored "1" must not reach the form: `load` puts an empty text in its place.
  const values = section('personal')?.load({ first_name: 'Dana', ssn: '1', ssn_last4: '4821' }) ?? {};
  expect(values.ssn).toBe('');
  const body = section('personal')?.dump({ ...values, first_name: '' });
  expect(body).not.toHaveProperty('ssn');
  expect(body).toHaveProperty('first_name', null);
  expect(section('personal')?.dump({ ...values, ssn: '512449073' })).toHaveProperty('ssn', '512449073');
});

test('experience is held under flat keys and sent by kind', () => {
  const experience = section('experience');
  // Four kinds with four fields each make 16, and the label of "other" is the 17th.
  expect(experience?.fields).toHaveLength(17);
  expect(experience?.fields.map(({ label }) => label)).toEqual(
    expect.arrayContaining(['Semi — type of equipment', 'dbl — type of equipment']),
  );
  // "bus" is not among the known kinds, so its miles are left out.
  const values = experience?.load({ experience: { ts: { miles: 5, to: '2020-01' }, bus: { miles: 1 } } });
  expect(values).toEqual({ 'ts.miles': 5, 'ts.to': '2020-01' });
  expect(experience?.dump({ ...values, 'ts.to': '', 'other.label': 'Bus' })).toEqual({
    experience: { ts: { miles: 5, to: null }, other: { label: 'Bus' } },
  });
});

// The rows show that empty ones are dropped, that `false` alone fills a row, that "none" empties
// the list, that an empty count becomes 0, and that a value which is no list becomes [].
test.each<[string, Values, Values]>([
  [
    'addresses',
    { addresses: [{}, { city: '' }, { city: 'Gary', zip: '' }] },
    { addresses: [{ city: 'Gary', zip: null }] },
  ],
  ['convictions', { convictions: [{ cmv: false }] }, { convictions_none: false, convictions: [{ cmv: false }] }],
  ['accidents', { accidents_none: true, accidents: [{ nature: 'Deer' }] }, { accidents_none: true, accidents: [] }],
  [
    'accidents',
    { accidents: [{ fatalities: '', injuries: '2' }] },
    { accidents_none: false, accidents: [{ fatalities: 0, injuries: 2 }] },
  ],
  ['employers', { gaps: '', employers: 'none' }, { gaps: null, employers: [] }],
  ['dna', { tested_positive: false, return_to_duty: true }, { tested_positive: false, return_to_duty: true }],
])('%s with %j sends %j', (key, values, body) => {
  expect(section(key)?.dump(values)).toEqual(body);
});

test('a key that names no section has no form', () => {
  // A plain object lookup would find the inherited `constructor`; the search through the list of
  // keys does not.
  expect(section('constructor')).toBeUndefined();
});
