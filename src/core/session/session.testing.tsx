import { QueryClientProvider } from '@tanstack/react-query';
import { act, renderHook, waitFor } from '@testing-library/react-native';
import type { ReactNode } from 'react';
import { clearAuthStorage } from '@/core/api/credentials';
import { createQueryClient } from '@/core/api/queryClient';
import { timeZoneName } from '@/platform/device/device';
import { kv } from '@/platform/storage/kv';
import { SessionProvider } from './SessionProvider';
import { openSession } from './start';
import type { SessionStatus } from './status';
import { type Session, useSession } from './useSession';

/** Longer than every attempt of a request that nobody answers. */
const PATIENCE = { timeout: 120_000 };

/**
 * Starts the app's session over the real cache and the real store, with jest's fake timers on: `const app = openApp()`,
 * `await app.reaches('ready')`, `await app.run((session) => session.signOut())`.
 */
export function openApp(core = openSession(createQueryClient())) {
  const { queryClient } = core;
  const wrapper = ({ children }: { children: ReactNode }) => (
    <QueryClientProvider client={queryClient}>
      <SessionProvider core={core}>{children}</SessionProvider>
    </QueryClientProvider>
  );
  const statuses: SessionStatus[] = [];
  const { result, unmount } = renderHook(
    () => {
      const session = useSession();
      if (statuses.at(-1) !== session.status) statuses.push(session.status);
      return session;
    },
    { wrapper },
  );
  return {
    queryClient,
    /** Every status so far, in order. */
    statuses,
    session: () => result.current,
    reaches: (status: SessionStatus) => waitFor(() => expect(result.current.status).toBe(status), PATIENCE),
    async run<T>(operation: (session: Session) => Promise<T>): Promise<T> {
      let ended = false;
      const end = () => {
        ended = true;
      };
      let work: Promise<T> | undefined;
      act(() => {
        work = operation(result.current);
      });
      work?.then(end, end);
      await waitFor(() => expect(ended).toBe(true), PATIENCE);
      return work as Promise<T>;
    },
    close() {
      unmount();
      queryClient.clear();
    },
  };
}

/** The phone as it comes out of the box. */
export async function resetPhone(): Promise<void> {
  await clearAuthStorage();
  for (const key of kv.keys()) kv.remove(key);
}

export const company = (ulid: string, role = 'driver') => ({
  status: 'active',
  role,
  company: { ulid, name: `Company ${ulid}` },
});

/** The server's answer with the record of a verified driver of one company. */
export const meAnswer = (changes: object = {}) => ({
  body: {
    data: {
      id: 1,
      name: 'Dana Reed',
      email: 'dana@tarvelo.example',
      locale: 'en',
      timezone: timeZoneName(),
      email_verified: true,
      memberships: [company('one')],
      ...changes,
    },
  },
});
