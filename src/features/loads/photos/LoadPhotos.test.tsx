/*
 * Drives the whole photo screen against a faked network whose answers are scripted in order, so
 * the first read fails and the next one succeeds. Photos enter through the real offline queue, and
 * the checks cover the grid, the viewer and the parameters handed to the upload screen.
 */
import { act, fireEvent, screen, within } from '@testing-library/react-native';
import { fakeNetwork } from '@/core/api/network.testing';
import { offlineQueue } from '@/outbox/offlineQueue';
import LoadPhotosScreen from '@/screens/loads/photos';
import { loadsKeys } from '../keys';
import { openScreen } from '../screens.testing';

const network = fakeNetwork();
const LOAD = 'GET /api/v1/driver/loads/L1';

const open = () => openScreen(network, 'loads/photos', LoadPhotosScreen, 'loadUlid=L1&loadNumber=L-7&bucket=pickup');

const photo = { type: 'photo', url: 'https://x.test/D1', uploaded_at: '2026-01-16T12:00:00' };
const loadWith = (...documents: object[]) => ({ body: { ulid: 'L1', stops: [], documents } });

const queuePhoto = () =>
  act(() => {
    offlineQueue.enqueueDocument({
      loadUlid: 'L1',
      docType: 'photo',
      photoStage: 'pickup',
      captureSource: 'gallery',
      fileUri: 'file:///1',
      fileName: 'a.jpg',
      mimeType: 'image/jpeg',
    });
  });

test('a load that can’t be read doesn’t pass for one without photos', async () => {
  network.answer(LOAD, { status: 429 }, loadWith());
  await open();
  await screen.findByText('Couldn’t load this load.');
  expect(screen.queryByText('No photos yet')).toBeNull();
  fireEvent.press(screen.getByText('Retry'));
  await screen.findByText('No photos yet');
});

test('a photo shows from the moment it is taken, and is the server’s once it was sent', async () => {
  // The load stays unread until the queries are invalidated below, so the tile seen before that
  // can only come from the queue.
  network.answer(LOAD, { status: 429 }, loadWith({ ulid: 'D1', ...photo }));
  const { app, queryClient } = await open();
  await screen.findByText('Retry');
  queuePhoto();
  fireEvent.press(screen.getByLabelText('Preview page 1'));
  screen.getByText('1 of 1 · Waiting to send');
  screen.getByText('Location unavailable');
  screen.getByText('From gallery');

  act(() => {
    offlineQueue.removeAll();
    void queryClient.invalidateQueries({ queryKey: loadsKeys.all });
  });
  // The queue is empty and the second answer is still under way. With nothing to draw, the screen
  // must not yet claim that there are no photos.
  expect(screen.queryByText('No photos yet')).toBeNull();
  await screen.findByText('1 of 1 · Jan 16, 2026');
  expect(screen.queryByTestId('photo-waiting')).toBeNull();

  // The footer behind the viewer has a button with the same label, hence the search within the
  // viewer.
  fireEvent.press(within(screen.getByTestId('photo-viewer')).getByText('Add photos'));
  expect(app.getSearchParams()).toEqual({
    loadUlid: 'L1',
    loadNumber: 'L-7',
    defaultType: 'photo',
    photoStage: 'pickup',
    lockType: '1',
    autoCapture: '1',
    rest: ['upload'],
  });
});
