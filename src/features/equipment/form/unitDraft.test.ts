/*
 * Checks the way of a unit from record to draft and back to a request body, along with the
 * mistakes found before sending and the words shown after a failure. The samples are complete
 * records, so a whole body can be compared and a field that gets lost is noticed.
 */
import { apiErrorFromResponse, networkError } from '@/core/api/errors';
import { t } from '@/i18n/i18n';
import type { UnitInput } from '../records';
import { bodyOf, draftOf, errorsOf, mistakesIn, type UnitDraft } from './unitDraft';

/** Typed by the form, so that a new field of it has to stand in the samples, and then to be sent. */
type Stored = Required<Pick<UnitInput, keyof UnitDraft>>;

/**
 * The miles are 0 on purpose: zero is a reading and has to come back as 0, whereas empty miles
 * become null.
 */
const truck: Omit<Stored, 'trailer_type'> = {
  unit_number: '801',
  year: 1989,
  make: 'Studebaker',
  model: null,
  vin: '1FUJ',
  plate: 'R48',
  plate_state: 'ON',
  ownership: 'loan',
  odometer: 0,
};
/**
 * Each null turns into an empty text in the draft and has to become null again in the body.
 */
const trailer: Omit<Stored, 'ownership' | 'odometer'> = {
  unit_number: '5',
  trailer_type: 'reefer',
  year: null,
  make: null,
  model: null,
  vin: null,
  plate: null,
  plate_state: null,
};

test('what the form offers no choice for goes back unchanged, and what was emptied is cleared', () => {
  expect(bodyOf(draftOf(truck), 'truck')).toEqual(truck);
  const emptied = { ...draftOf(truck), vin: ' ', odometer: '', unit_number: ' 802 ' };
  expect(bodyOf(emptied, 'truck')).toEqual({ ...truck, vin: null, odometer: null, unit_number: '802' });
});

// The miles "x" would be a mistake for a truck. For a trailer they are neither checked nor sent.
test('a trailer has a type, and neither an owner nor miles', () => {
  const draft = { ...draftOf(trailer), odometer: 'x' };
  expect(mistakesIn(draft, 'trailer', t)).toBeUndefined();
  expect(bodyOf(draft, 'trailer')).toEqual(trailer);
});

test.each(['a lot', '-5', '512.34', '1,5'])('"%s" miles are an error and not sent', (odometer) => {
  const draft = { ...draftOf(truck), odometer };
  expect(mistakesIn(draft, 'truck', t)).toEqual({ odometer: 'Enter a valid mileage.' });
});

// In the second case the server objects to `plan`, which is no field of the form, so its message
// moves under the unit number.
test.each([
  [{ errors: { vin: ['No such VIN.'], odometer: ['Too low.'] } }, 422, { vin: 'No such VIN.', odometer: 'Too low.' }],
  [
    { message: 'Ten units at most.', errors: { plan: ['Ten units at most.'] } },
    422,
    { unit_number: 'Ten units at most.' },
  ],
])('%j with %i is explained under the fields', (body, status, errors) => {
  expect(errorsOf(apiErrorFromResponse(status, body), t)).toEqual(errors);
});

test('a lost answer leaves it open whether the unit was saved, and no words of a broken server show', () => {
  for (const failure of [networkError(), apiErrorFromResponse(500, { message: 'SQL' })]) {
    // Marks the failure as one of a write, where a lost answer can't tell whether the server has
    // saved the unit.
    failure.isWrite = true;
    expect(errorsOf(failure, t)).toEqual({ unit_number: t('common.unconfirmedBody') });
  }
  // An error that didn't come from the API gets a general text, and its own message "?" stays
  // hidden.
  expect(errorsOf(new TypeError('?'), t)).toEqual({ unit_number: 'Something went wrong' });
});
