/*
 * Sets up a single screen for a test, with a session, a query client and the outbox around it, on
 * a fake network. The user's answer and the credentials are put in place first, then the session
 * is opened and the router rendered. The helper returns once someone is signed in and the outbox
 * has been switched offline, so what the screen reports stays queued for the test to read.
 * Importing the module also registers the clean-up below.
 */
import { QueryClientProvider } from '@tanstack/react-query';
import { Stack } from 'expo-router';
import { act, renderRouter, waitFor } from 'expo-router/testing-library';
import type { ComponentType } from 'react';
import { clearAuthStorage, setActiveCompanyId, setToken } from '@/core/api/credentials';
import type { FakeNetwork } from '@/core/api/network.testing';
import { createQueryClient } from '@/core/api/queryClient';
import { SessionProvider } from '@/core/session/SessionProvider';
import { meAnswer } from '@/core/session/session.testing';
import { openSession } from '@/core/session/start';
import { OfflineQueueProvider } from '@/outbox/OfflineQueueProvider';
import { offlineQueue } from '@/outbox/offlineQueue';
import { signedIn } from '@/outbox/signedIn';
import { kv } from '@/platform/storage/kv';

/** Opens one screen as a company driver sees it, its outbox offline. Every other address leads to an empty page. */
export async function openScreen(network: FakeNetwork, route: string, Screen: ComponentType, params: string) {
  const queryClient = createQueryClient();
  network.answer('GET /api/v1/me', meAnswer());
  setToken('token');
  setActiveCompanyId('one');
  const core = openSession(queryClient);
  const _layout = () => (
    <QueryClientProvider client={queryClient}>
      <SessionProvider core={core}>
        <OfflineQueueProvider>
          <Stack />
        </OfflineQueueProvider>
      </SessionProvider>
    </QueryClientProvider>
  );
  const routes = { _layout, [route]: Screen, '[...rest]': () => null };
  const app = renderRouter(routes, { initialUrl: `/${route}?${params}` });
  await waitFor(() => expect(signedIn.get()).not.toBeNull());
  act(() => offlineQueue.setOnline(false));
  return { app, queryClient };
}

// Runs after each test of a file that imports this one. The outbox and the storage live outside
// the component tree, so unmounting alone would leave one test's items to the next.
afterEach(async () => {
  act(() => offlineQueue.removeAll());
  await clearAuthStorage();
  for (const key of kv.keys()) kv.remove(key);
});
