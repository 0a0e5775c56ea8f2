/*
 * Runs the cards on a whole Home screen against a fake network and a fixed clock. Each test sets
 * the server's answers first, then opens Home, and checks what is shown, in which order, and where
 * a press leads. Two of them go on in time: one moves the clock while the app is in the
 * background, the other holds back an answer to look at the screen before and after it.
 */
import { fireEvent, screen } from '@testing-library/react-native';
import { fakeNetwork, lateAnswer } from '@/core/api/network.testing';
import { fakeForeground } from '@/core/shell/foreground.testing';
import { day } from '@/demo/dates';
import { openHome, rows, settle, shown } from '../home.testing';

const network = fakeNetwork();
const goTo = fakeForeground();

// No midnight may fall into a test.
beforeEach(() => jest.useFakeTimers({ now: new Date(`${day(0)}T12:00`) }));

test('the pre-trip card is back when the phone is picked up the next morning', async () => {
  network.answer(
    'GET /api/v1/driver/dvirs',
    rows({ inspection_type: 'pre_trip', created_at: new Date().toISOString() }),
  );
  const app = await openHome(network);
  expect(screen.queryByTestId('home-pretrip')).toBeNull();
  await goTo('background');
  // From noon, 25 hours end on the next day even when the clocks change overnight.
  jest.setSystemTime(Date.now() + 25 * 3_600_000);
  await goTo('active');
  fireEvent.press(screen.getByTestId('home-pretrip'));
  expect(app.getPathname()).toBe('/dvir/new');
});

test('expired papers come before those that are about to, and the others and the renewed ones not at all', async () => {
  // The edges of the range: 30 days ahead is still "soon" and 31 is not, while a paper that ends
  // today has not expired yet.
  const days = { in31: day(31), in30: day(30), never: null, today: day(0), yesterday: day(-1) };
  const papers = Object.entries(days).map(([ulid, expires_at]) => ({ ulid, type: 'insurance', expires_at }));
  // Neither of the pair may show: the first is renewed by the second, which itself has 300 days
  // left.
  const renewed = [-1, 300].map((days) => ({ ulid: `cdl${days}`, type: 'cdl', expires_at: day(days) }));
  network.answer('GET /api/v1/personal/wallet', rows(...papers, ...renewed));
  const app = await openHome(network, 'owner on their own');
  expect(shown(/^expiry-/)).toEqual(['expiry-yesterday', 'expiry-in30', 'expiry-today']);
  // The pattern stops before the date, which changes with the day of the run.
  expect(screen.getByTestId('home-expiry-alerts')).toHaveTextContent(/^Documents expiring3ExpiredInsuranceExp /);
  fireEvent.press(screen.getByTestId('expiry-today'));
  expect(app.getPathname()).toBe('/wallet/today');
});

test('followed posts come first, with their new comments, and hot ones fill up to four', async () => {
  const FORUM = 'GET /api/v1/community/forum';
  const post = (ulid: string, more = {}) => ({
    ulid,
    topic_slug: 'safety',
    topic_name: 'Safety',
    title: ulid,
    ...more,
  });
  network.answer(`${FORUM}/topics`, rows({ slug: 'safety', icon: '🛡️' }));
  // A is also among the posts below, but must show once. B has no new comments and so gets no
  // count.
  network.answer(`${FORUM}/following`, rows(post('A', { unread_comments: 3 }), post('B', { unread_comments: 0 })));
  // C belongs to a topic that the topics' answer lacks, so its tile has no icon. E would be the
  // fifth tile and is left out.
  network.answer(`${FORUM}/posts`, rows(post('C', { topic_slug: 'new' }), post('A'), post('D'), post('E')));
  const app = await openHome(network);
  expect(screen.getByTestId('home-community')).toHaveTextContent('Community🛡️ Safety+3A🛡️ SafetyBSafetyC🛡️ SafetyD');
  expect(screen.getByLabelText('3 new comments')).toBeTruthy();
  fireEvent.press(screen.getByTestId('community-tile-D'));
  expect(app.getPathname()).toBe('/forum/post/D');
});

test('three reviews show, and a vote that the server refuses to withdraw comes back', async () => {
  const review = { facility_ulid: 'F1', facility_name: 'Red Barn', rating: 3.8, text: 'Clean.', my_vote: 1, score: 5 };
  // Stays open until it is given, so that the state in between can be checked.
  const withdrawal = lateAnswer();
  network.answer(
    'GET /api/v1/community/reviews/recent',
    rows(...['1', '2', '3', '4'].map((ulid) => ({ ...review, ulid }))),
  );
  network.answer('DELETE /api/v1/community/reviews/1/vote', withdrawal.answer);
  const app = await openHome(network);
  expect(shown(/^stop-review-/)).toEqual(['stop-review-1', 'stop-review-2', 'stop-review-3']);
  expect(screen.getAllByLabelText('3/5')).toHaveLength(3);

  const vote = screen.getByTestId('review-helpful-1');
  fireEvent.press(vote);
  // The server hasn't answered yet: the score has already gone from 5 to 4.
  await settle();
  expect(vote).toHaveTextContent('4');
  expect(vote).not.toBeSelected();
  withdrawal.give({ status: 403, body: { message: 'Not now.' } });
  // The refusal brings its message and restores both the score and the pressed state.
  await settle();
  expect(screen.getByText('Not now.')).toBeTruthy();
  expect(vote).toHaveTextContent('5');
  expect(vote).toBeSelected();
  // Voting must not have opened the facility that the row leads to.
  expect(app.getPathname()).toBe('/home');
});
