import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { fakeNetwork } from '@/core/api/network.testing';
import { startSignedIn } from '@/core/shell/app.testing';
import { forgetLoads, keepLoad } from '@/features/loads/offline/keptLoads';
import { offlineQueue } from '@/outbox/offlineQueue';

const network = fakeNetwork();
const LOADS = 'GET /api/v1/driver/loads';

const load = (ulid: string, status: string) => ({ ulid, load_number: `L-${ulid}`, status, stops: [], documents: [] });

test('a driver finds the work at hand on Home, with the shortcuts of the first load', async () => {
  const data = [load('1', 'delivered'), load('2', 'in_transit'), load('3', 'upcoming')];
  network.answer(LOADS, { body: { data } });
  const app = await startSignedIn(network);
  expect(await screen.findAllByTestId(/^load-\d$/)).toHaveLength(2);

  fireEvent.press(screen.getByTestId('quick-upload'));
  expect(app.getPathname()).toBe('/upload');
  expect(app.getSearchParams()).toEqual({ loadUlid: '2', loadNumber: 'L-2' });
});

test('loads that can’t be read are not taken for none', async () => {
  network.answer(LOADS, { status: 403 }, { body: { data: [] } });
  await startSignedIn(network);
  fireEvent.press(await screen.findByText('Retry'));
  await waitFor(() => expect(screen.getByTestId('home-no-load')).toBeTruthy());
});

test('without signal the opened loads stand on Home, as they are by now', async () => {
  network.answer(LOADS, 'offline');
  await startSignedIn(network);
  await screen.findByTestId('home-hero-skeleton');
  act(() => keepLoad(load('1', 'in_transit')));
  await screen.findByTestId('load-1');
  act(() => offlineQueue.setOnline(false));
  act(() => void offlineQueue.enqueueStatus({ loadUlid: '1', action: 'delivered', stopSequence: 2 }));
  await waitFor(() => expect(screen.queryByTestId('load-1')).toBeNull());
  act(() => offlineQueue.removeAll());
  await screen.findByTestId('load-1');
  act(forgetLoads);
});
