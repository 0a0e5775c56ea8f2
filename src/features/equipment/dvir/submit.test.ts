/*
 * Checks what a submitted report puts in the outbox, what is left after a photo fails, and on
 * which reports the pre-trip reminder stays away. The queue is offline throughout, so the items
 * can be looked at where they wait.
 */
import { renderHook } from '@testing-library/react-native';
import { setToken } from '@/core/api/credentials';
import { uploadsFolder } from '@/core/session/localUserData';
import { deleteFiles, pickedImage } from '@/media/pictures.testing';
import { offlineQueue } from '@/outbox/offlineQueue';
import { signedIn } from '@/outbox/signedIn';
import { listFolder } from '@/platform/files/files';
import { needsPreTripToday } from './preTrip';
import { type DvirSubmission, emptyZone, useSubmitDvir } from './submit';

/**
 * A complete truck report, of which a test replaces what matters to it. The spaces round the
 * unit's number must be gone from the payload.
 */
const submit = (given: Partial<DvirSubmission>) =>
  renderHook(useSubmitDvir).result.current.submit({
    unitType: 'truck',
    unit: ' 801 ',
    unitUlid: 'T1',
    inspectionType: 'pre_trip',
    odometer: 0,
    zones: {},
    attested: true,
    ...given,
  });

beforeEach(async () => {
  await setToken('token-1');
  signedIn.set({ account: '1', company: null });
  offlineQueue.setOnline(false);
});

// Queue and files outlive a test, and what is left in them would show up in the next one's
// expectations.
afterEach(async () => {
  for (const { id } of offlineQueue.getItems()) offlineQueue.remove(id);
  await deleteFiles();
});

test('only zones marked defective are defects, but every zone’s photos go along', async () => {
  await submit({
    zones: {
      brakes: { defect: false, severity: 'major', note: 'No', photos: [await pickedImage('pads.png', '80x60')] },
      tires: { ...emptyZone(), defect: true, note: ' Worn ' },
      lights: undefined,
    },
    photos: [await pickedImage('cab.png', '80x60')],
  });
  // An odometer of 0 must arrive as 0 and not as a missing reading. Zone photos come before
  // general ones.
  expect(offlineQueue.getItems()).toMatchObject([
    {
      payload: { unit: '801', odometer: 0, defects: [{ zone: 'tires', severity: 'minor', note: 'Worn' }] },
      photos: [
        { zone: 'brakes', name: 'pads.jpg' },
        { zone: null, name: 'cab.jpg' },
      ],
    },
  ]);
});

test('one photo that can’t be prepared queues nothing and leaves no copy behind', async () => {
  // The first photo can be used and the second has no file, so a copy already made of the first
  // must go too.
  const photos = [await pickedImage('cab.png', '80x60'), { uri: 'file:///gone.png' }];
  await expect(submit({ photos })).rejects.toThrow('could not be compressed');
  expect(offlineQueue.getItems()).toEqual([]);
  expect(await listFolder(uploadsFolder)).toEqual([]);
});

/**
 * Built from local parts, so the edges of the day hold in every time zone; month 5 is June, as
 * months count from zero.
 */
const local = (day: number, hour: number, minute: number) => new Date(2025, 5, day, hour, minute).toISOString();

// One minute before midnight on the 4th is yesterday's report, and a date that can't be parsed
// counts as no report: both leave the reminder on.
test.each([
  ['pre_trip', local(5, 0, 0), false],
  ['pre_trip', local(5, 23, 59), false],
  ['pre_trip', local(4, 23, 59), true],
  ['post_trip', local(5, 8, 0), true],
  ['pre_trip', 'today', true],
] as const)('with a %s report of %s the reminder is %s', (inspection_type, created_at, isNeeded) => {
  expect(needsPreTripToday([{ inspection_type, created_at }], '2025-06-05')).toBe(isNeeded);
});
