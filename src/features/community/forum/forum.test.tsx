/*
 * Runs the forum's screens in a signed-in app on a fake network and checks what the user sees when
 * answers are slow, partial or failed. Each test sets its answers first, then opens the post with
 * `openPost`, then presses and looks. An answer from `lateAnswer` is held until `give`, so a test
 * can look at the screen between a press and its answer.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { router } from 'expo-router';
import { fakeNetwork, lateAnswer } from '@/core/api/network.testing';
import { driver, startSignedIn } from '@/core/shell/app.testing';

const network = fakeNetwork();
const POST = '/api/v1/community/forum/posts/P1';

const author = { user_ulid: 'U2', display_name: 'Andre F.', avatar_url: null, level: 2 };
const written = { author, score: 4, my_vote: 0, created_at: '2026-01-01T00:00:00Z' };
const post = { ...written, ulid: 'P1', title: 'Ice', body: '', topic_name: 'Safety', comments_count: 1 };
const comment = (ulid: string, body: string) => ({ ...written, ulid, body, status: 'visible' });
/**
 * A page that is also the last one, as it has no next cursor. Without arguments it is an empty
 * page.
 */
const page = (...data: object[]) => ({ body: { data, next_cursor: null } });
/**
 * The async `act` lets the updates and promises that the press sets off run before the test goes
 * on.
 */
const press = (testID: string) => act(async () => fireEvent.press(screen.getByTestId(testID)));

/**
 * The user is `U1` and the fixtures are written by `U2`, so they are somebody else's unless a test
 * changes the author.
 */
const me = { data: { ...driver.data, ulid: 'U1' } };

/**
 * Sets only the post's own answer. The comments' answer differs by test and must be set before
 * this call, since the app starts right at the post.
 */
async function openPost() {
  network.answer(`GET ${POST}`, { body: post });
  await startSignedIn(network, { address: '/forum/post/P1', me });
  await screen.findByText('Ice');
}

test('a vote shows at once, leaves a first load alone, and a failure takes it back and says so', async () => {
  const [comments, vote] = [lateAnswer(), lateAnswer()];
  network.answer(`GET ${POST}/comments`, comments.answer);
  network.answer(`PUT ${POST}/vote`, vote.answer);
  await openPost();
  await press('vote-P1');
  // The PUT is still held here, so the 5 is the app's own 4 + 1.
  await waitFor(() => expect(screen.getByTestId('vote-P1')).toHaveTextContent('5'));
  // The comments were still on their first load when the vote was pressed. They must arrive all
  // the same.
  comments.give(page(comment('C1', 'First')));
  await screen.findByText('First');
  vote.give({ status: 500 });
  await screen.findByText('Not confirmed');
  fireEvent.press(screen.getByText('OK'));
  // The failed vote is taken out again, which brings back the 4.
  await waitFor(() => expect(screen.getByTestId('vote-P1')).toHaveTextContent('4'));
});

// The cases differ in whether the server's first page already contains the new comment, `C2`, when
// it arrives before the answer to the POST.
test.each([
  ['lacks', []],
  ['holds', [comment('C2', 'Mine')]],
])('a comment sent before a first page that %s it shows once, beside the thread', async (_, own) => {
  const [comments, created] = [lateAnswer(), lateAnswer()];
  network.answer(`GET ${POST}/comments`, comments.answer);
  network.answer(`POST ${POST}/comments`, created.answer);
  await openPost();
  fireEvent.changeText(screen.getByTestId('forum-comment-input'), ' Mine ');
  await press('forum-comment-send');
  // `getByText` throws on more than one match, so this checks that the comment is there and that
  // it is there once.
  screen.getByText('Mine');
  comments.give(page(comment('C1', 'First'), ...own));
  await screen.findByText('First');
  screen.getByText('Mine');
  // Now the sent comment gets its real id. In the second case the page has brought `C2` already,
  // and the two must show as one.
  await act(async () => created.give({ status: 201, body: comment('C2', 'Mine') }));
  await screen.findByTestId('comment-C2');
  screen.getByText('Mine');
  // One request went out, and the spaces around the typed text were cut off.
  expect(network.sentTo(`POST ${POST}/comments`).map(({ json }) => json)).toEqual([{ body: 'Mine' }]);
});

test('a report carries no reason, and its failure is not taken for success', async () => {
  network.answer(`GET ${POST}/comments`, page());
  network.answer('POST /api/v1/community/reports', 'offline');
  await openPost();
  fireEvent(screen.getByTestId('forum-post'), 'longPress');
  fireEvent.press(screen.getByText('Report'));
  await screen.findByText('Report this to moderators?');
  // The first press on `Report` brings up the question, and this one confirms it.
  fireEvent.press(screen.getByText('Report'));
  await screen.findByText('Not confirmed');
  expect(network.sentTo('POST /api/v1/community/reports')[0]?.json).toEqual({ type: 'post', ulid: 'P1', reason: null });
});

test('a vote in the feed reaches the post’s own screen, with the server’s score', async () => {
  network.answer('GET /api/v1/community/forum/topics', page());
  network.answer('GET /api/v1/community/forum/posts', page(post));
  network.answer(`GET ${POST}/comments`, page());
  // The server's 9 wins over the app's own 4 + 1 = 5. The DELETE below answers without a score, so
  // the last step must arrive at 9 - 1 = 8 by itself.
  network.answer(`PUT ${POST}/vote`, { body: { my_vote: 1, score: 9 } });
  network.answer(`DELETE ${POST}/vote`, { body: { my_vote: 0 } });
  await openPost();
  act(() => router.push('/community'));
  await screen.findByTestId('post-P1');
  await press('vote-P1');
  await waitFor(() => expect(screen.getByTestId('vote-P1')).toHaveTextContent('9'));
  act(() => router.back());
  // The answer set for the post's own GET has a score of 4, so this 9 stems from the vote in the
  // feed.
  await waitFor(() => expect(screen.getByTestId('vote-P1')).toHaveTextContent('9'));
  await press('vote-P1');
  await waitFor(() => expect(screen.getByTestId('vote-P1')).toHaveTextContent('8'));
});

test('of hundreds of comments only those near the screen are drawn', async () => {
  network.answer(
    `GET ${POST}/comments`,
    page(...Array.from({ length: 400 }, (_, place) => comment(`C${place}`, 'Hi'))),
  );
  await openPost();
  await screen.findByTestId('comment-C0');
  // The bound is a tenth of the 400 comments: it fails when all are drawn, yet doesn't hang on the
  // exact number of rows near the screen.
  expect(screen.getAllByTestId(/^comment-C/).length).toBeLessThan(40);
});

test('following shows before the answer, and an own comment that is deleted leaves a stub', async () => {
  const follow = lateAnswer();
  // The author is changed to the signed-in user, which makes the comment an own one that can be
  // deleted.
  network.answer(`GET ${POST}/comments`, page({ ...comment('C1', 'Mine'), author: { ...author, user_ulid: 'U1' } }));
  network.answer(`PUT ${POST}/follow`, follow.answer);
  // A 204 has no body, so the stub that shows later is the app's own edit of the row.
  network.answer('DELETE /api/v1/community/forum/comments/C1', { status: 204 });
  await openPost();
  await press('post-follow');
  // The PUT is still unanswered at this point.
  await screen.findByText('Following');
  await act(async () => follow.give({ status: 204 }));
  fireEvent(await screen.findByTestId('comment-C1'), 'longPress');
  fireEvent.press(await screen.findByText('Delete'));
  await screen.findByText('This comment was deleted');
  // The stub must not offer a vote.
  expect(screen.queryByTestId('vote-C1')).toBeNull();
});
