/*
 * Tests the sending of reviews without any screen: `submitReview` keeps and sends,
 * `sendKeptReview` tries again, and `keptReview` shows what is left on the phone. The fake network
 * gives its answers in the order listed, one for each request.
 */
import { fakeNetwork } from '@/core/api/network.testing';
import { clearAccountData } from '@/core/session/accountData';
import { handWorkTo } from '@/core/session/ownWork';
import { keptReview } from './keptReviews';
import { sendKeptReview, submitReview } from './sending';

const network = fakeNetwork();
const SEND = 'POST /api/v1/community/reviews';
const broker = { type: 'broker', id: '704118', name: 'Halden' } as const;

afterEach(() => clearAccountData('account-deleted'));

test('of two reviews without signal the later one is kept, and sent once under its first key', async () => {
  network.answer(SEND, 'offline', { status: 503 }, { status: 201, body: { data: { ulid: 'R1' } } });
  await submitReview(broker, { rating: 2 });
  await submitReview(broker, { rating: 5, text: 'Paid' });
  // The second call finds the subject's turn taken and returns nothing, so the two calls make a
  // single request.
  await Promise.all([sendKeptReview(broker), sendKeptReview(broker)]);
  const [, failed, sent, ...more] = network.sentTo(SEND);
  expect(sent?.json).toEqual({ subject_type: 'broker', subject_id: '704118', rating: 5, text: 'Paid' });
  // The key is the review's `ulid`, which stays the same from one attempt to the next. That lets
  // the server recognise a repeat.
  expect(sent?.headers['idempotency-key']).toBe(failed?.headers['idempotency-key']);
  expect([more, keptReview(broker)]).toEqual([[], undefined]);
});

test('a refusal fails and spares the earlier review, which waits for its writer while another account has the phone', async () => {
  handWorkTo('writer');
  network.answer(SEND, 'offline', { status: 403 });
  await submitReview(broker, { rating: 2 });
  await expect(submitReview(broker, { rating: 5 })).rejects.toMatchObject({ kind: 'forbidden' });
  await clearAccountData('sign-out');
  // The refused 5 had replaced the 2 on the phone; the refusal put the 2 back, and signing out
  // left it there.
  expect(keptReview(broker)?.rating).toBe(2);
  handWorkTo('other');
  expect(keptReview(broker)).toBeUndefined();
  handWorkTo('writer');
  expect(keptReview(broker)?.rating).toBe(2);
});
