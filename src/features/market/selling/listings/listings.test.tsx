/*
 * Drives the seller's listings and leads screens in the signed-in app against a fake network, and
 * checks the words on the screen and the requests that went out. `start` answers the list request
 * and returns the card of its one listing, L1. Tests that write register the answers to those
 * writes before they call it. The table of offers needs no screen and calls offersOf directly.
 */
import { act, fireEvent, screen, waitFor, within } from '@testing-library/react-native';
import { fakeNetwork, lateAnswer } from '@/core/api/network.testing';
import { incrementLeadBadge } from '@/core/push/leadBadge';
import { startSignedIn } from '@/core/shell/app.testing';
import { kv } from '@/platform/storage/kv';
import type { MyListing } from '../../sellerRecords';
import { OWN, writesIn } from '../selling.testing';
import { offersOf } from './listingOffers';

const network = fakeNetwork();

const press = async (text: string) => fireEvent.press(await screen.findByText(text));

async function start(listing: Partial<MyListing>) {
  // A request with a query gets an empty list, so L1 is found under All while the other tabs are
  // empty.
  network.answer(`GET ${OWN}`, ({ query }) => ({
    body: { data: query ? [] : [{ ulid: 'L1', title: 'My Volvo', ...listing }], counts: { all: 1, draft: 0 } },
  }));
  await startSignedIn(network, { address: '/market/my' });
  return within(await screen.findByTestId('my-listing-L1'));
}

// The first row has no status and expects the offers of a draft. The menu is written as words and
// split at the spaces, so its order is checked too.
test.each([
  [null, 'submit', 'archive', false],
  ['pending_review', undefined, 'archive', false],
  ['published', 'close', 'renew archive', true],
  ['rejected', 'submit', 'archive', false],
  ['expired', 'renew', 'renew archive', false],
  ['closed', 'resume', 'renew archive', false],
] as const)('a listing in status %s offers %s, and behind More: %s', (status, button, menu, canBoost) => {
  expect(offersOf({ ulid: 'L1', status })).toEqual({ isArchived: false, button, menu: menu.split(' '), canBoost });
});

// Each row also gets an expiry of Jan 5. The second therefore shows that the promotion's end, Jan
// 2, wins over it.
test.each([
  [{ status: 'published' }, /^Active until Jan 5/],
  [{ status: 'published', promotion: 'top', promotion_ends_at: '2030-01-02T12:00:00' }, /^Promoted until Jan 2/],
  [{ status: 'rejected', reject_note: 'No photos.' }, 'Rejected: No photos.'],
] as const)('the card of %j reads %s', async (listing, words) => {
  (await start({ ...listing, expires_at: '2030-01-05T12:00:00' })).getByText(words);
});

test('an archived listing shows its figures and offers nothing; an empty tab says so', async () => {
  // The expiry date is set on purpose: the missing "until" line then follows from the status and
  // not from a missing date. Without stats, 7 and 2 come from the listing's own counts.
  const card = await start({ status: 'archived', views_count: 7, leads_count: 2, expires_at: '2030-01-05' });
  for (const figure of ['Views: 7', 'Saved: 0', 'Messages: 2', 'Phone reveals: 0']) card.getByLabelText(figure);
  // The one button left is the top of the card.
  expect(card.getAllByRole('button')).toHaveLength(1);
  expect(card.queryByText(/until/)).toBeNull();
  await press('Drafts');
  await screen.findByText('Nothing in this tab');
  expect(network.sentTo(`GET ${OWN}`).at(-1)?.query).toBe('?status=draft');
});

test('Resume runs at once and only once, and its refusal shows the server’s words; Archive asks first', async () => {
  // Held back, so that the second press falls while the first request is still unanswered.
  const late = lateAnswer();
  network.answer(`POST ${OWN}/L1/resume`, late.answer);
  network.answer(`DELETE ${OWN}/L1`, { status: 204 });
  const card = await start({ status: 'closed' });
  const resume = card.getByText('Resume');
  // Both presses share one act, so no render comes between them and the button isn't disabled yet.
  // The second has to be stopped without the help of the busy state.
  act(() => {
    fireEvent.press(resume);
    fireEvent.press(resume);
  });
  late.give({ status: 422, body: { message: 'It has expired.' } });
  await screen.findByText('It has expired.');
  await press('OK');

  // The first Archive pressed below is the menu's, the second is the confirm button of the
  // question.
  fireEvent.press(card.getByLabelText('More actions'));
  await press('Archive');
  await screen.findByText('Archive the listing?');
  // The menu and the question have sent nothing so far; the DELETE waits for the confirmation.
  expect(writesIn(network)).toEqual(['POST /L1/resume']);
  await press('Archive');
  // One read from opening the screen and one after the archiving. The refused Resume has not
  // caused a read.
  await waitFor(() => expect(network.sentTo(`GET ${OWN}`)).toHaveLength(2));
  expect(writesIn(network)).toEqual(['POST /L1/resume', 'DELETE /L1']);
});

test('a boost shows the prices of active plans, and its sheet stays open until the request is taken', async () => {
  // One active and one inactive plan: the price of the second must stay hidden, although its tier
  // is pressed below.
  const plans = [
    { code: 'top', tier: 'top', price_cents: 1900, is_active: true },
    { code: 'premium', tier: 'premium', price_cents: 9900, is_active: false },
  ];
  network.answer('GET /api/v1/marketplace/plans', { body: { data: plans } });
  // Two answers, used in turn: the first press is refused as too many requests, the second is
  // accepted.
  network.answer(`POST ${OWN}/L1/boost`, { status: 429 }, { body: {} });
  await start({ status: 'published' });
  await press('Boost listing');
  await screen.findByText('$19.00');
  expect(screen.queryByText('$99.00')).toBeNull();
  await press('PREMIUM');
  await screen.findByText('Too many requests — try again in a bit');
  await press('OK');
  // The rows are disabled while a request is pending, and a press before they are enabled again
  // would do nothing.
  await waitFor(() => expect(screen.getByText('TOP')).toBeEnabled());
  await press('TOP');
  await screen.findByText('Request sent');
  await press('OK');
  expect(screen.queryByText('TOP')).toBeNull();
  // The refused tier was sent once and not repeated by itself.
  expect(network.sentTo(`POST ${OWN}/L1/boost`).map(({ json }) => json)).toEqual([
    { tier: 'premium' },
    { tier: 'top' },
  ]);
});

test('the count of new leads stays through a failed read, and goes once the leads are there', async () => {
  // The first lead has no buyer and must read "A user"; the second has no `unread`, so one mark is
  // expected.
  const leads = [
    { id: 1, type: 'callback', unread: true },
    { id: 2, type: 'offer', buyer: 'Luis', message: 'Still for sale?' },
  ];
  // The first read fails and the one after Retry succeeds, which lets the test look at the stored
  // count after both.
  network.answer('GET /api/v1/marketplace/my/leads', { status: 400 }, { body: { data: leads } });
  incrementLeadBadge();
  await startSignedIn(network, { address: '/market/leads' });
  await screen.findByText("Couldn't load the marketplace");
  // Leads that couldn't be shown must still count as new.
  expect(kv.get('tarvelo.market_lead_badge')).toBe('1');
  await press('Retry');
  for (const text of ['A user', 'Requested a callback', 'Luis', 'Message', 'Still for sale?'])
    await screen.findByText(text);
  expect(screen.getAllByTestId('lead-unread')).toHaveLength(1);
  expect(kv.get('tarvelo.market_lead_badge')).toBe('0');
});
