/*
 * Plays a race between saving a premium and a change of membership, with a fake network and fake
 * timers. The app signs in and loads an empty cost list; a second list request is then held back
 * while the account is fetched again, and its late answer brings a row from elsewhere. What counts
 * is the write that follows: a PUT to that row.
 */
import { QueryClientProvider } from '@tanstack/react-query';
import { act, renderHook, waitFor } from '@testing-library/react-native';
import type { ReactNode } from 'react';
import { fakeNetwork, lateAnswer } from '@/core/api/network.testing';
import { meAnswer, openApp, resetPhone } from '@/core/session/session.testing';
import { useCosts } from '../queries';
import { cost } from './costs.testing';
import { usePremiumWriter } from './useCostWriter';

const network = fakeNetwork();
const COSTS = '/api/v1/personal/costs';

test.each([
  ['stays in the company', true],
  ['turns out to have left the company', false],
])('a premium renews the row that another device has made, also when the driver %s meanwhile', async (_, stays) => {
  jest.useFakeTimers();
  await resetPhone();
  network.answer('POST /api/v1/auth/login', { body: { token: 'token-1' } });
  network.answer('GET /api/v1/me', meAnswer());
  const row = cost({ ulid: 'OLD', category: 'insurance', amount: 100 });
  const slow = lateAnswer();
  // The list is empty at first, then held back until slow.give, and has the row for a request
  // after that.
  network.answer(`GET ${COSTS}`, { body: { data: [] } }, slow.answer, { body: { data: [row] } });
  // A POST is answered as well, so a second row would show up in the list of requests below.
  network.answer(`POST ${COSTS}`, { body: { data: cost({ ulid: 'DOUBLE', category: 'insurance' }) } });
  network.answer(`PUT ${COSTS}/OLD`, { body: { data: row } });
  const app = openApp();
  await app.reaches('signed-out');
  await app.run(({ signIn }) => signIn('dana@tarvelo.example', 'pass'));
  await app.reaches('ready');
  const wrapper = ({ children }: { children: ReactNode }) => (
    <QueryClientProvider client={app.queryClient}>{children}</QueryClientProvider>
  );
  const { result, unmount } = renderHook(() => ({ costs: useCosts(), write: usePremiumWriter() }), { wrapper });
  await waitFor(() => expect(result.current.costs.data).toEqual([]));
  await act(() => jest.advanceTimersByTimeAsync(31_000));

  const saving = result.current.write({
    category: 'insurance',
    label: 'Insurance',
    measure: 'fixed_cents',
    amount: 200,
    frequency: 'annual',
    active: true,
    starts_on: null,
    ends_on: null,
    equipable_type: 'truck',
    equipable: 'ET1',
  });
  // Waiting for the second list request makes sure that the account is fetched again while that
  // request is still open.
  await waitFor(() => expect(network.sentTo(`GET ${COSTS}`)).toHaveLength(2));
  if (!stays) network.answer('GET /api/v1/me', meAnswer({ memberships: [] }));
  await app.run(() => app.queryClient.refetchQueries({ queryKey: ['me'] }));
  slow.give({ body: { data: [row] } });
  // The clock is faked, so it has to be moved on before `saving` is awaited; a wait on a timer
  // would otherwise not end.
  await act(async () => {
    await jest.advanceTimersByTimeAsync(1000);
    await saving;
  });
  // The path filter leaves out the POST of the sign-in.
  expect(
    network.requests
      .filter(({ method, path }) => method !== 'GET' && path.startsWith(COSTS))
      .map(({ method, path }) => `${method} ${path}`),
  ).toEqual([`PUT ${COSTS}/OLD`]);
  unmount();
  app.close();
  jest.useRealTimers();
});
