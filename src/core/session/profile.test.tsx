/*
 * Checks how the profile and avatar mutations treat the cached user record while requests overlap.
 * Both hooks are rendered on one query client whose record is seeded by hand, and the tests read
 * that record straight from the cache. No component observes the record, so invalidating it starts
 * no read that could hide a wrong rollback.
 */
import { QueryClientProvider } from '@tanstack/react-query';
import { act, renderHook, waitFor } from '@testing-library/react-native';
import type { ReactNode } from 'react';
import { fakeNetwork } from '@/core/api/network.testing';
import { createQueryClient } from '@/core/api/queryClient';
import { ME_KEY } from './me';
import { useUpdateAvatar, useUpdateProfile } from './profile';
import { meAnswer } from './session.testing';
import { normaliseMe } from './user';

const network = fakeNetwork();
const PATCH = 'PATCH /api/v1/me';
const record = (changes: object = {}) => normaliseMe(meAnswer(changes).body);

const client = createQueryClient();
afterEach(() => client.clear());

function renderMutations() {
  client.setQueryData(ME_KEY, record({ nickname: 'Dee' }));
  const wrapper = ({ children }: { children: ReactNode }) => (
    <QueryClientProvider client={client}>{children}</QueryClientProvider>
  );
  const { result } = renderHook(() => ({ profile: useUpdateProfile(), avatar: useUpdateAvatar() }), { wrapper });
  return { mutations: result, user: () => client.getQueryData(ME_KEY) };
}

test('of two changes at once, each that fails takes back its own fields only', async () => {
  const answers: ((status: number) => void)[] = [];
  // Each PATCH stays open until its entry in answers is called with a status, so the test decides
  // which change fails first.
  network.answer(PATCH, () => new Promise((resolve) => answers.push((status) => resolve({ ...meAnswer(), status }))));
  const { mutations, user } = renderMutations();
  act(() => {
    mutations.current.profile.mutate({ user_type: 'owner_operator', nickname: null });
    mutations.current.profile.mutate({ locale: 'es' });
  });
  await waitFor(() => expect(answers).toHaveLength(2));
  expect(user()).toMatchObject({ user_type: 'owner_operator', nickname: null, locale: 'es' });

  act(() => answers[0]?.(422));
  // The first failure restores user_type and nickname from its own snapshot. Restoring the whole
  // record would also take back the locale, whose request is still open.
  await waitFor(() => expect(user()).toMatchObject({ user_type: 'driver', nickname: 'Dee', locale: 'es' }));
  act(() => answers[1]?.(500));
  await waitFor(() => expect(user()).toEqual(record({ nickname: 'Dee' })));
  expect(client.getQueryState(ME_KEY)?.isInvalidated).toBe(true);
});

test('the record that comes back with a new photo is not lost to an older read', async () => {
  network.answer('DELETE /api/v1/me/avatar', { body: meAnswer({ avatar_url: null, name: 'New' }).body });
  const { mutations, user } = renderMutations();
  const reading = client.fetchQuery({ queryKey: ME_KEY, queryFn: () => new Promise(() => {}), staleTime: 0 });
  // The read never ends by itself. Taking the new record cancels it, and without this handler its
  // rejection would go unhandled.
  reading.catch(() => {});
  await act(() => mutations.current.avatar.remove.mutateAsync());
  expect(user()).toMatchObject({ name: 'New' });
  expect(client.isFetching({ queryKey: ME_KEY })).toBe(0);
});
