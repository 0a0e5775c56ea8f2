/*
 * Runs the wallet query against a fake network through a loss of signal, and expects a paper added
 * meanwhile to appear once the phone is online again. The query would count its data as fresh for
 * a minute, so this holds only because it refetches on every reconnect.
 */
import { onlineManager, QueryClientProvider } from '@tanstack/react-query';
import { act, renderHook, waitFor } from '@testing-library/react-native';
import type { ReactNode } from 'react';
import { clearAuthStorage, setToken } from '@/core/api/credentials';
import { fakeNetwork } from '@/core/api/network.testing';
import { createQueryClient } from '@/core/api/queryClient';
import { clearLocalUserData } from '@/core/session/localUserData';
import { useWalletItems } from './queries';

const network = fakeNetwork();
const LIST = 'GET /api/v1/personal/wallet';
const papers = (...ulids: string[]) => ({ body: { data: ulids.map((ulid) => ({ ulid, type: 'other' })) } });

test('a paper that came while there was no signal is there as soon as the signal is back', async () => {
  await setToken('token-1');
  const client = createQueryClient();
  const wrapper = ({ children }: { children: ReactNode }) => (
    <QueryClientProvider client={client}>{children}</QueryClientProvider>
  );
  // Reduces the papers to their ulids, which is all that the test compares.
  const open = () => renderHook(() => useWalletItems().data?.map(({ ulid }) => ulid), { wrapper });
  network.answer(LIST, papers('cdl'));
  const { result, unmount } = open();
  await waitFor(() => expect(result.current).toEqual(['cdl']));

  network.answer(LIST, 'offline');
  onlineManager.setOnline(false);
  await act(() => client.refetchQueries());
  // The new answer must be in place before the signal returns, as going online sets off the
  // refetch at once.
  network.answer(LIST, papers('cdl', 'card'));
  act(() => onlineManager.setOnline(true));
  await waitFor(() => expect(result.current).toEqual(['cdl', 'card']));

  unmount();
  // Empties only the query cache; the token and the local data are cleared separately below.
  client.clear();
  await clearAuthStorage();
  await clearLocalUserData();
});
