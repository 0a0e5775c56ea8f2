/*
 * Tests the saved listings and jobs against a fake network. The first two tests press hearts in
 * the running app, the third drives the hooks alone. Answers that are held back let a test look at
 * the state between a tap and the server's reply.
 */
import { act, fireEvent, renderHook, screen, waitFor } from '@testing-library/react-native';
import { fakeNetwork, lateAnswer } from '@/core/api/network.testing';
import { startSignedIn } from '@/core/shell/app.testing';
import { inCache, job, M, page, truck } from '../market.testing';
import { rowsOf } from '../pages';
import { useMarketFavorites, useToggleMarketFavorite } from './queries';

const network = fakeNetwork();
const FAVORITES = `GET ${M}/favorites`;
const entry = (ulid: string, available = true) => ({ listing: truck(ulid), available });
const hearts = () => screen.getAllByLabelText('Remove from favorites');

test('a removal shows at once; a refused one comes back alone, and says why', async () => {
  // The third entry has no listing, so it must not get a card or a heart.
  network.answer(FAVORITES, page([entry('T1'), entry('T2', false), { available: true }]), 'silent');
  const refusal = lateAnswer();
  network.answer(`DELETE ${M}/listings/T1/favorite`, refusal.answer);
  network.answer(`DELETE ${M}/listings/T2/favorite`, { status: 204 });
  await startSignedIn(network, { address: '/market/favorites' });
  await screen.findByText('The listing was taken down');
  // The hearts are collected once, before the first press, so the loop reaches both even as cards
  // vanish. The bin of the gone T2 has the same label as the heart of T1.
  for (const heart of hearts()) fireEvent.press(heart);
  await screen.findByText('No favorites yet');

  refusal.give({ status: 403, body: { message: 'Not now.' } });
  await screen.findByText('Not now.');
  fireEvent.press(screen.getByText('OK'));
  await screen.findByText('T1');
  // Undoing the refusal may bring back T1 only. Putting back a copy of the whole list from before
  // the tap would revive T2 as well.
  expect(screen.queryByText('T2')).toBeNull();
});

test('a saved job keeps its card until the list is read again, and its heart when the removal fails', async () => {
  // The list is read three times: at the start, after the failed removal and after the one that
  // succeeds, which finds it empty.
  network.answer('GET /api/v1/personal/job-favorites', page([job('J1')]), page([job('J1')]), page([]));
  network.answer('DELETE /api/v1/personal/jobs/J1/favorite', 'offline', { status: 204 });
  await startSignedIn(network, { address: '/market/favorites?tab=jobs' });
  fireEvent.press(await screen.findByLabelText('Remove from favorites'));
  screen.getByLabelText('Add to favorites');
  fireEvent.press(await screen.findByText('OK'));
  await waitFor(() => expect(network.sentTo('GET /api/v1/personal/job-favorites')).toHaveLength(2));
  // That this label is found again shows that the failed removal has turned the heart back on.
  fireEvent.press(screen.getByLabelText('Remove from favorites'));
  await screen.findByText('No saved jobs');
});

test('a listing is put first, and never twice', async () => {
  network.answer(FAVORITES, page([entry('T1')]));
  const saving = lateAnswer();
  // Both saves stay unanswered until the order has been checked, so what is seen comes from the
  // edit of the cache.
  for (const ulid of ['T1', 'T2']) network.answer(`POST ${M}/listings/${ulid}/favorite`, saving.answer);
  const { result } = renderHook(
    () => ({ data: useMarketFavorites().data, heart: useToggleMarketFavorite() }),
    inCache(),
  );
  const saved = () => rowsOf(result.current.data).map(({ listing }) => listing?.ulid);
  await waitFor(() => expect(saved()).toEqual(['T1']));
  // T1 is saved already and T2 is tapped twice, yet three taps must leave two rows: T2, T1.
  for (const ulid of ['T1', 'T2', 'T2'])
    act(() => result.current.heart.mutate({ listing: truck(ulid), favorited: false }));
  await waitFor(() => expect(saved()).toEqual(['T2', 'T1']));
  saving.give({ status: 204 });
  await waitFor(() => expect(result.current.heart.isPending).toBe(false));
});
