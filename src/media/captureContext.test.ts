/*
 * Checks what a picture knows about its place and time, whether just taken or chosen with EXIF
 * tags. The location module is replaced by a phone that grants permission when asked and stands at
 * one fixed spot; a test overrides single answers with `Once` mocks, after which the defaults
 * apply again. Tests whose result depends on the time zone enter one with `crossInto` first. The
 * tables at the end call the coordinate parser and the offset writer directly.
 */
import * as Location from 'expo-location';
import { crossInto } from '@/kit/format/clock.testing';
import { captureFromExif, captureNow } from './captureContext';
import { degrees } from './exifContext';
import { localIso } from './localIso';

jest.mock('expo-location', () => ({
  Accuracy: {},
  getForegroundPermissionsAsync: jest.fn(async () => ({ granted: false })),
  requestForegroundPermissionsAsync: jest.fn(async () => ({ granted: true })),
  getCurrentPositionAsync: jest.fn(async () => ({
    coords: { latitude: 41.5, longitude: -87.25, accuracy: 12.5 },
    timestamp: 1,
  })),
  reverseGeocodeAsync: jest.fn(async () => [{ name: 'Dock 4', streetNumber: null, street: null, city: 'Gary' }]),
}));

const phone = jest.mocked(Location);
const address = { addressLine: 'Dock 4', city: 'Gary' };

afterEach(() => {
  jest.useRealTimers();
  jest.restoreAllMocks();
});

describe('a picture taken now', () => {
  test('carries time, place and address', async () => {
    // The reported accuracy of 12.5 is rounded to 13.
    expect(await captureNow().ready).toEqual({
      lat: 41.5,
      lng: -87.25,
      accuracyM: 13,
      ...address,
      capturedAt: expect.stringMatching(/^\d{4}-\d\d-\d\dT\d\d:\d\d:\d\d[+-]\d\d:\d\d$/),
      captureSource: 'camera',
    });
    // Whoever takes a picture has not asked where they are.
    const request = expect.objectContaining({ mayShowUserSettingsDialog: false });
    expect(phone.getCurrentPositionAsync).toHaveBeenCalledWith(request);
  });

  const onlyTime = { capturedAt: expect.any(String), captureSource: 'camera' };

  test('does without a place that the driver keeps private, or that the phone can’t find', async () => {
    // Refusal and error end alike: without coordinates no address is looked up, so only the time
    // is left.
    phone.requestForegroundPermissionsAsync.mockResolvedValueOnce({ granted: false } as never);
    expect(await captureNow().ready).toEqual(onlyTime);
    phone.requestForegroundPermissionsAsync.mockRejectedValueOnce(new Error('no service'));
    expect(await captureNow().ready).toEqual(onlyTime);
  });

  test('waits 12 seconds for the position and 6 for the address, and keeps its own time', async () => {
    jest.useFakeTimers({ now: new Date(2026, 2, 2, 2, 10, 0) });
    // A promise that never settles, so that only the timeout can end the wait.
    phone.getCurrentPositionAsync.mockReturnValueOnce(new Promise(() => {}));
    const noPosition = captureNow().ready;
    await jest.advanceTimersByTimeAsync(12_000);
    // The clock has moved on by 12 seconds, yet the picture keeps the time at which `captureNow`
    // was called.
    expect(await noPosition).toEqual({ ...onlyTime, capturedAt: localIso(new Date(2026, 2, 2, 2, 10, 0)) });

    // The position answers at once here, so the 6 seconds belong to the address alone.
    phone.reverseGeocodeAsync.mockReturnValueOnce(new Promise(() => {}));
    const noAddress = captureNow().ready;
    await jest.advanceTimersByTimeAsync(6_000);
    expect(await noAddress).toEqual({ ...onlyTime, lat: 41.5, lng: -87.25, accuracyM: 13 });
  });
});

describe('a picture from the library', () => {
  const place = { ...address, captureSource: 'gallery' };
  const time = '2024:05:01 14:03:09';
  const taken = '2024-05-01T14:03:09';

  // An accuracy of "5/2" is 2.5 and rounds to 3; 18 degrees and 30 minutes make 18.5. The latitude
  // of -33.9 keeps its sign although its reference says north, because only "S" and "W" change a
  // sign.
  test.each<[string, Record<string, unknown> | null, object]>([
    ['nothing known', null, { captureSource: 'gallery' }],
    [
      'nested, south and west',
      {
        '{GPS}': { Latitude: 41.5, LatitudeRef: 'S', Longitude: 87.6, LongitudeRef: 'west', HPositioningError: '5/2' },
      },
      { lat: -41.5, lng: -87.6, accuracyM: 3, ...place },
    ],
    [
      'flat, already negative',
      { GPSLatitude: '-33.9', GPSLatitudeRef: 'N', GPSLongitude: ['18/1', '30/1', '0/1'] },
      { lat: -33.9, lng: 18.5, ...place },
    ],
    ['no fix', { GPSLatitude: 0, GPSLongitude: 0, GPSHPositioningError: 4 }, { captureSource: 'gallery' }],
    ['out of this world', { GPSLatitude: 91, GPSLongitude: 0 }, { captureSource: 'gallery' }],
    [
      'with its own offset',
      { '{Exif}': { DateTimeOriginal: `${time}.25`, OffsetTimeOriginal: '-05:00' }, DateTime: '2020:01:01 00:00:00' },
      { capturedAt: `${taken}-05:00`, captureSource: 'gallery' },
    ],
    [
      'with an offset that can’t be read',
      { DateTimeOriginal: time.replace(' ', 'T'), OffsetTime: '-0500' },
      { capturedAt: `${taken}+02:00`, captureSource: 'gallery' },
    ],
    ['a clock that was never set', { DateTimeOriginal: '0000:00:00 00:00:00' }, { captureSource: 'gallery' }],
    ['a day that doesn’t exist', { DateTime: '2024:02:30 10:00:00' }, { captureSource: 'gallery' }],
  ])('%s', async (_, exif, context) => {
    // Berlin is two hours ahead in May, which gives the +02:00 where "-0500", lacking its colon,
    // is passed over.
    crossInto('Europe/Berlin');
    expect(await captureFromExif(exif).ready).toEqual(context);
  });
});

// 41 + 30/60 + 36/3600 is 41.51. Two parts are neither a number nor a full triple, and 1/0 is not
// finite.
test.each([
  ['41, 30, 0', 41.5],
  [['41/1', '30/1', '36/1'], 41.51],
  ['41,30', null],
  ['1/0', null],
  [' ', null],
  [Number.NaN, null],
])('degrees of %j', (value, expected) => {
  expect(degrees(value)).toBe(expected);
});

// Only the clock is compared: in Denver the same instant still falls on the evening before.
test.each([
  ['Africa/Accra', '03:04:05+00:00'],
  ['America/Denver', '20:04:05-07:00'],
  ['Asia/Kolkata', '08:34:05+05:30'],
  ['America/St_Johns', '23:34:05-03:30'],
])('a clock in %s writes %s', (zone, clock) => {
  crossInto(zone);
  expect(localIso(new Date('2024-01-02T03:04:05.678Z')).split('T')[1]).toBe(clock);
});

// Read as UTC, 03:10 falls before the change and gives -06:00. Shifted by those six hours it
// becomes 09:10 UTC, after the change at 08:00, and the second look gives -05:00.
test('the clock of a picture is kept on the night on which the clocks change', () => {
  crossInto('America/Chicago');
  const taken = captureFromExif({ DateTimeOriginal: '2026:03:08 03:10:00' });
  expect(taken.known.capturedAt).toBe('2026-03-08T03:10:00-05:00');
});
