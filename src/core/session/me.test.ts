/*
 * Takes a query client through the moment when the user loses the company while a read is under
 * way. Each read answers after 100 ms with the company that was current when it was asked, so the
 * data shows which read it came from.
 */
import { QueryObserver } from '@tanstack/react-query';
import { setActiveCompanyId } from '@/core/api/credentials';
import { createQueryClient } from '@/core/api/queryClient';
import { followCompany } from './me';
import { meAnswer } from './session.testing';
import { createSessionCore } from './sessionCore';
import { normaliseMe } from './user';

test('a screen that is left during the new read and opened again does not keep the last company’s answer', async () => {
  jest.useFakeTimers();
  setActiveCompanyId('company-1');
  const client = createQueryClient();
  const core = createSessionCore(client, 'present');
  let company = 'company-1';
  const options = {
    queryKey: ['reviews'] as const,
    queryFn: async ({ signal }: { signal: AbortSignal }) => {
      const asked = company;
      await new Promise((resolve) => setTimeout(resolve, 100));
      signal.throwIfAborted();
      return asked;
    },
  };
  const screen = new QueryObserver(client, options);
  const leave = screen.subscribe(() => {});
  await jest.advanceTimersByTimeAsync(200);
  expect(screen.getCurrentResult().data).toBe('company-1');

  void screen.refetch(); // A pull, or a poll.
  company = 'none';
  // Without memberships the active company goes from company-1 to null, so the running read is
  // cancelled and a new one begins.
  followCompany(core, normaliseMe(meAnswer({ memberships: [] }).body));
  await jest.advanceTimersByTimeAsync(10);
  // The query reads its signal, so leaving after 10 of the 100 ms aborts the new read as well and
  // brings the old answer back. It was marked invalid before that fetch, which makes the next
  // screen ask again.
  leave();

  const again = new QueryObserver(client, options);
  const leaveAgain = again.subscribe(() => {});
  await jest.advanceTimersByTimeAsync(1000);
  expect(again.getCurrentResult().data).toBe('none');
  leaveAgain();
  client.clear();
  jest.useRealTimers();
});
