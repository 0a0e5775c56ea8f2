/*
 * Tests the two heart hooks, one for listings and one for jobs, side by side and without a screen.
 * The first test checks that a second tap waits for the answer to the first; the second checks
 * which cached queries each heart marks as outdated.
 */
import { act, renderHook, waitFor } from '@testing-library/react-native';
import { fakeNetwork, lateAnswer } from '@/core/api/network.testing';
import { marketKeys } from '../keys';
import { inCache, job, M, truck } from '../market.testing';
import { useJobFavoriteToggle, useToggleMarketFavorite } from './queries';

const network = fakeNetwork();

test('a heart that is taken back before the server has answered ends off', async () => {
  const saving = lateAnswer();
  const hearts = [`${M}/listings/T1/favorite`, '/api/v1/personal/jobs/J1/favorite'];
  const sent = (method: string) => hearts.flatMap((path) => network.sentTo(`${method} ${path}`));
  for (const path of hearts) {
    network.answer(`POST ${path}`, saving.answer);
    network.answer(`DELETE ${path}`, { status: 204 });
  }
  const { result } = renderHook(
    () => ({ listings: useToggleMarketFavorite(), jobs: useJobFavoriteToggle() }),
    inCache(),
  );
  // The listing hook is told the state before the tap, while the job hook remembers its own taps.
  // The same `job('J1')` therefore turns the heart on the first time and off the second.
  const tapBoth = (favorited: boolean) =>
    act(() => {
      result.current.listings.mutate({ listing: truck('T1'), favorited });
      result.current.jobs.toggle(job('J1'));
    });
  tapBoth(false);
  await waitFor(() => expect(sent('POST')).toHaveLength(2));
  tapBoth(true);
  // Gives pending work a turn, so that a DELETE sent too early would be seen by the next check.
  // Were both requests under way together, the server could handle them in the wrong order and
  // leave the heart on.
  await new Promise(setImmediate);
  expect(sent('DELETE')).toEqual([]);
  saving.give({ status: 204 });
  await waitFor(() => expect(sent('DELETE')).toHaveLength(2));
});

test('either heart has the count read again, and a job’s heart also the job’s own page', async () => {
  network.answer(`POST ${M}/listings/T1/favorite`, { status: 204 });
  network.answer('POST /api/v1/personal/jobs/J1/favorite', { status: 204 });
  const { client, wrapper } = inCache();
  const { result } = renderHook(() => ({ listings: useToggleMarketFavorite(), jobs: useJobFavoriteToggle() }), {
    wrapper,
  });
  const keys = [marketKeys.favoritesCount, ['jobs', 'detail', 'J1'] as const];
  const outdatedBy = async (tap: () => void) => {
    // Writing the data anew also clears the outdated mark left by an earlier tap, so each result
    // belongs to its own tap.
    for (const key of keys) client.setQueryData(key, 0);
    await act(async () => tap());
    await waitFor(() => expect(client.isMutating()).toBe(0));
    return keys.map((key) => client.getQueryState(key)?.isInvalidated);
  };
  const { listings, jobs } = result.current;
  // The second key is a job's page, which a listing's heart has no reason to touch: hence true for
  // the count and false for the job.
  expect(await outdatedBy(() => listings.mutate({ listing: truck('T1'), favorited: false }))).toEqual([true, false]);
  expect(await outdatedBy(() => jobs.toggle(job('J1')))).toEqual([true, true]);
});
