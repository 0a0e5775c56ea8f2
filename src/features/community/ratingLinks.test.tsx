/*
 * Checks that two rating links show the right text, lead to the right route and ask for nothing
 * when they lack a code or a name. Each test renders its links in a test router over a fake
 * network, then presses one.
 */
import { QueryClientProvider } from '@tanstack/react-query';
import { fireEvent, screen } from '@testing-library/react-native';
import { renderRouter } from 'expo-router/testing-library';
import type { ReactNode } from 'react';
import { fakeNetwork } from '@/core/api/network.testing';
import { createQueryClient } from '@/core/api/queryClient';
import { FacilityRatingBadge } from './facilities/FacilityRatingBadge';
import { PlaceReviewLink } from './reviews/PlaceReviewLink';

const network = fakeNetwork();
const FACILITIES = 'GET /api/v1/community/facilities';

const client = createQueryClient();
// The tests share one client, so its cache is emptied lest one test's answer serve the next.
afterEach(() => client.clear());

function show(links: ReactNode) {
  const index = () => <QueryClientProvider client={client}>{links}</QueryClientProvider>;
  return renderRouter({ index, reviews: () => null, 'facilities/[ulid]': () => null });
}

test('a stop’s code leads to the first facility that has it, and no code asks for nothing', async () => {
  // Both facilities have the same rating, shown as 3.3, so only the path tells which one was
  // taken.
  network.answer(FACILITIES, { body: { data: ['F1', 'F2'].map((ulid) => ({ ulid, aggregates: { rating: 3.25 } })) } });
  const app = show(['XFT4', ''].map((code) => <FacilityRatingBadge key={code} code={code} />));
  fireEvent.press(await screen.findByText('3.3'));
  expect(app.getPathname()).toBe('/facilities/F1');
  // Two badges were drawn but one query was sent: the empty code made no request.
  expect(network.sentTo(FACILITIES).map(({ query }) => query)).toEqual(['?code=XFT4']);
});

test.each([
  [{ count: 2, rating: 4.5 }, '4.5'],
  [{ count: 0, rating: null }, 'Review'],
])('a place with %j reads "%s" and leads to its reviews; one without a name is left out', async (data, text) => {
  network.answer('GET /api/v1/community/reviews', { body: { data } });
  const app = show(['Dock 7', ''].map((name) => <PlaceReviewLink key={name} name={name} where="Reno, NV" />));
  // `findByText` fails on two matches, so this also proves that the nameless link isn't drawn.
  fireEvent.press(await screen.findByText(text));
  expect(app.getSearchParams()).toEqual({ type: 'place', id: 'dock-7-reno-nv', name: 'Dock 7' });
});
