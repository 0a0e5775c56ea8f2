/*
 * Runs the parking hook, the parking page and the home card with a mocked position and mocked
 * notifications, and compares what the user sees with what the store and the photo folder hold.
 * The cases follow a pin from drop to clearing, then break it off at different points: at
 * sign-out, without a position, on a full phone, or when discarded. Store and mocks outlive a
 * single test, hence the clearing after each one and the `mockClear` calls before counting.
 */
import { act, fireEvent, renderHook, screen, waitFor } from '@testing-library/react-native';
import { Paths } from 'expo-file-system';
import * as Location from 'expo-location';
import * as Notifications from 'expo-notifications';
import { router } from 'expo-router';
import { renderRouter } from 'expo-router/testing-library';
import { clearAuthStorage, setToken } from '@/core/api/credentials';
import { fakeNetwork } from '@/core/api/network.testing';
import { clearAccountData } from '@/core/session/accountData';
import { startSignedIn } from '@/core/shell/app.testing';
import { formatDateTimeWithTz } from '@/kit';
import { deleteFiles, pickedFile } from '@/media/pictures.testing';
import { fileExists, listFolder } from '@/platform/files/files';
import { kv } from '@/platform/storage/kv';
import './accountData';
import { ParkingHomeCard } from './ParkingHomeCard';
import { loadParking, photoFolder } from './store';
import { useParking } from './useParking';

// Location is allowed unless a test says otherwise. A request is refused, so one denied read of
// the permission is enough to leave the app without a position.
jest.mock('expo-location', () => ({
  Accuracy: {},
  getForegroundPermissionsAsync: jest.fn(async () => ({ granted: true })),
  requestForegroundPermissionsAsync: jest.fn(async () => ({ granted: false })),
  getCurrentPositionAsync: jest.fn(async () => ({ coords: { latitude: 41.5, longitude: -87.25 }, timestamp: 1 })),
}));

const network = fakeNetwork();
/**
 * Reads the store, not the hook's state, so it checks what was really written.
 */
const notes = () => loadParking().history.map(({ note }) => note);

afterEach(() => act(() => clearAccountData('account-deleted')));
afterEach(deleteFiles);

// Six drops leave '6' active and five earlier pins, so '1' is still kept with its photo. The first
// clearing puts '6' at the head and pushes '1' out, and the second finds no active pin and changes
// nothing.
test('a moved or cleared pin heads the five earlier ones, and the photo of a forgotten one goes', async () => {
  const { result } = renderHook(useParking);
  const drop = async (note: string, photoUri: string | null = null) =>
    act(() => result.current.capture({ note, photoUri }));
  await drop('1', await pickedFile('1.jpg', '10x10'));
  const photo = loadParking().active?.photoUri ?? '';
  expect(photo.startsWith(photoFolder)).toBe(true);
  for (const note of ['2', '3', '4', '5', '6']) await drop(note);
  expect([loadParking().active?.note, notes()]).toEqual(['6', ['5', '4', '3', '2', '1']]);
  expect(await fileExists(photo)).toBe(true);

  await act(() => result.current.clear());
  await act(() => result.current.clear());
  expect([result.current.state.active, notes()]).toEqual([null, ['6', '5', '4', '3', '2']]);
  // The store doesn't wait for the deletion, so the folder may empty a little later.
  await waitFor(async () => expect(await listFolder(photoFolder)).toEqual([]));
});

test('a reminder shows only where one was set, and goes with its pin', async () => {
  await startSignedIn(network, { address: '/parking' });
  fireEvent.press(await screen.findByText('2h'));
  fireEvent.press(screen.getByTestId('parking-drop'));
  await screen.findByText('41.50000, -87.25000 · reminder set');
  const { createdAt, reminderAt } = loadParking().active ?? {};
  // The pin's time is taken shortly before the reminder's, so the difference is rounded to
  // minutes: 2 hours are 120.
  expect(Math.round((Date.parse(reminderAt ?? '') - Date.parse(createdAt ?? '')) / 60_000)).toBe(120);
  // It may come late, so it says since when.
  const [reminder] = jest.mocked(Notifications.scheduleNotificationAsync).mock.lastCall ?? [];
  expect(reminder?.content.body).toContain(formatDateTimeWithTz(createdAt ?? '', 'en'));
  const cancel = jest.mocked(Notifications.cancelScheduledNotificationAsync);
  // Dropping a pin cancels the reminder before it too, so without this the check would pass even
  // if clearing cancelled nothing.
  cancel.mockClear();
  fireEvent.press(screen.getByTestId('parking-clear'));
  await waitFor(() => expect(cancel).toHaveBeenCalledWith('parking-reminder'));

  // Refuses notifications once: the pin is dropped all the same, but `reminderAt` is null and the
  // dialog says so.
  jest.mocked(Notifications.getPermissionsAsync).mockResolvedValueOnce({ granted: false, canAskAgain: false } as never);
  fireEvent.press(screen.getByText('4h'));
  fireEvent.press(screen.getByTestId('parking-drop'));
  await screen.findByText('No reminder set');
  fireEvent.press(screen.getByText('OK'));
  // A text is matched as a whole, so this also proves that the note about a reminder is missing.
  screen.getByText('41.50000, -87.25000');
});

test('a pin that still waits for its reminder when its driver signs out is not the next driver’s', async () => {
  // Keeps the permission question open until the test answers it, so that the drivers can change
  // in between.
  let answer = (_: never) => {};
  const asked = new Promise<never>((resolve) => {
    answer = resolve;
  });
  jest.mocked(Notifications.getPermissionsAsync).mockResolvedValueOnce({ granted: false, canAskAgain: true } as never);
  jest.mocked(Notifications.requestPermissionsAsync).mockReturnValueOnce(asked);
  const schedule = jest.mocked(Notifications.scheduleNotificationAsync);
  schedule.mockClear();
  await setToken('first');
  const { result } = renderHook(useParking);
  // Not awaited, since it can't finish before the question is answered.
  void result.current.capture({ note: 'Row C', reminderHours: 2 });
  await waitFor(() => expect(Notifications.requestPermissionsAsync).toHaveBeenCalled());
  await setToken('second');
  await act(async () => answer({ granted: true } as never));
  await clearAuthStorage();
  expect([loadParking().active, schedule.mock.calls]).toEqual([null, []]);
});

test('without a position nothing is dropped and the entries stay; a damaged store counts as empty', async () => {
  // JSON that is cut off makes the parser throw, which `parse` turns into no pins.
  kv.set('tarvelo.parking', '{"active":');
  await startSignedIn(network, { address: '/parking' });
  fireEvent.changeText(await screen.findByTestId('parking-note'), 'Row C');
  jest.mocked(Location.getForegroundPermissionsAsync).mockResolvedValueOnce({ granted: false } as never);
  fireEvent.press(screen.getByTestId('parking-drop'));
  await screen.findByText('Allow location to drop a parking pin.');
  fireEvent.press(screen.getByText('OK'));
  // Now the position fails with an error instead of a missing permission, which leads to the other
  // dialog.
  jest.mocked(Location.getCurrentPositionAsync).mockRejectedValueOnce(new Error('No satellites'));
  fireEvent.press(screen.getByTestId('parking-drop'));
  await screen.findByText('No pin was dropped');
  fireEvent.press(screen.getByText('OK'));
  expect(screen.getByTestId('parking-note')).toHaveProp('value', 'Row C');
  // The damaged text is still stored, as neither attempt wrote anything, and it still reads as
  // empty.
  expect(loadParking()).toEqual({ active: null, history: [] });
});

const full = () => {
  throw new Error('Disk full');
};

test('a full phone is named where a pin can’t be dropped or cleared, and not where only the position is missing', async () => {
  // Free space stays at 0 for the whole test, so the failed position below shows that lack of room
  // alone isn't blamed.
  const room = jest.spyOn(Paths, 'availableDiskSpace', 'get').mockReturnValue(0);
  const noRoomFor = async (button: string) => {
    const shown = await screen.findByTestId(button);
    // Writing fails only from here until the dialog is closed, so the drop between the two calls
    // can succeed.
    const store = jest.spyOn(kv, 'set').mockImplementation(full);
    fireEvent.press(shown);
    await screen.findByText('Your phone is full');
    fireEvent.press(screen.getByText('OK'));
    store.mockRestore();
  };
  await startSignedIn(network, { address: '/parking' });
  await noRoomFor('parking-drop');
  jest.mocked(Location.getCurrentPositionAsync).mockRejectedValueOnce(new Error('No satellites'));
  fireEvent.press(screen.getByTestId('parking-drop'));
  await screen.findByText(/couldn’t find its position/);
  fireEvent.press(screen.getByText('OK'));
  fireEvent.press(screen.getByTestId('parking-drop'));
  await noRoomFor('parking-clear');
  // The write that failed left the old state in place, so the pin still shows.
  screen.getByTestId('parking-active');
  room.mockRestore();
});

// An abort is noticed just before the pin is stored, and a full phone while it is being stored.
// Both must take back the copied photo and the new reminder.
test.each([
  ['is discarded on its way', (pin: AbortController) => pin.abort()],
  ['finds the phone full', () => void jest.spyOn(kv, 'set').mockImplementationOnce(full)],
])('a pin that %s changes neither the truck’s place nor its reminder, and leaves no photo', async (_, goWrong) => {
  const { result } = renderHook(useParking);
  await act(() => result.current.capture({ note: 'Row C', reminderHours: 2 }));
  const before = loadParking();
  const schedule = jest.mocked(Notifications.scheduleNotificationAsync);
  // Worked out anew at each call, so that waiting for it sees the latest reminder: about 8 at
  // first, then 2 once the earlier pin's is set again.
  const hoursLeft = () => (Number(Object(schedule.mock.lastCall?.[0].trigger).date) - Date.now()) / 3_600_000;
  const discarding = new AbortController();
  // Goes wrong at the last moment before storing, when the photo is copied and the old reminder is
  // already replaced.
  schedule.mockImplementationOnce(async () => {
    goWrong(discarding);
    return '';
  });
  const photoUri = await pickedFile('1.jpg', '10x10');
  const { signal } = discarding;
  expect(await act(() => result.current.capture({ photoUri, reminderHours: 8, signal }))).toBeNull();
  expect(loadParking()).toEqual(before);
  // Close to 2 means within 0.005 hours, or 18 seconds, which leaves room for the time the test
  // itself takes.
  await waitFor(() => expect(hoursLeft()).toBeCloseTo(2));
  await waitFor(async () => expect(await listFolder(photoFolder)).toEqual([]));
});

test('one press on the home card notes the place and shows it', async () => {
  const app = renderRouter({ index: ParkingHomeCard, parking: () => null });
  fireEvent.press(screen.getByText('I’m parked'));
  await waitFor(() => expect(app.getPathname()).toBe('/parking'));
  // The home card passes no entries, so note and reminder are null, and the card falls back to its
  // general text after going back.
  expect(loadParking().active).toMatchObject({ latitude: 41.5, note: null, reminderAt: null });
  act(() => router.back());
  screen.getByText('Tap for details');
});
