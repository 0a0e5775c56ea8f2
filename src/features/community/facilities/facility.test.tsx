/*
 * Runs the signed-in app at a facility's address against a fake network, and checks the review
 * form and the tips by what is on screen and what was sent. Answers for the tips' read and the
 * review's PUT are set before each test, and each test adds its own for the facility.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { fakeNetwork } from '@/core/api/network.testing';
import { startSignedIn } from '@/core/shell/app.testing';

const network = fakeNetwork();
const FACILITY = '/api/v1/community/facilities/F1';

/**
 * Different counts let a test tell from the screen which read has arrived.
 */
const facility = (review_count: number, my_review: object | null) => ({
  body: { ulid: 'F1', name: 'Dock', aggregates: { review_count }, reviews: [], my_review },
});
const save = () => act(async () => fireEvent.press(screen.getByTestId('review-submit')));

beforeEach(() => {
  network.answer(`GET ${FACILITY}/notes`, { body: { data: [] } });
  network.answer(`PUT ${FACILITY}/review`, { status: 204 });
});

test('the form follows the server’s copy only when its values change', async () => {
  // `same` adds only a `created_at`, which the form ignores; `changed` brings a new text.
  const [same, changed] = [
    { rating: 3, text: 'Slow', created_at: '2026-02-02' },
    { rating: 3, text: 'Moderated' },
  ];
  network.answer(`GET ${FACILITY}`, facility(1, { rating: 3, text: 'Slow' }), facility(2, same), facility(3, changed));
  await startSignedIn(network, { address: '/facilities/F1' });
  fireEvent.changeText(await screen.findByDisplayValue('Slow'), 'Typed');
  await save();
  // The second read must be on screen first, or finding 'Typed' would prove nothing.
  await screen.findByText('2 reviews');
  screen.getByDisplayValue('Typed');
  await waitFor(() => expect(screen.getByTestId('review-submit')).toBeEnabled());
  await save();
  // The entries now agree with what was last sent, so the new text of the third read may replace
  // them.
  await screen.findByDisplayValue('Moderated');
});

test('without a star nothing is sent', async () => {
  network.answer(`GET ${FACILITY}`, facility(0, null));
  await startSignedIn(network, { address: '/facilities/F1' });
  await screen.findByText('Rate this facility');
  await save();
  screen.getByText('Add a rating');
  expect(network.sentTo(`PUT ${FACILITY}/review`)).toEqual([]);
});

test('a tip keeps its key for a second try, and the same words get a new one once it is through', async () => {
  network.answer(`GET ${FACILITY}`, facility(0, null));
  // The first attempt fails and the second gets through.
  network.answer(`POST ${FACILITY}/notes`, 'offline', { status: 201 });
  await startSignedIn(network, { address: '/facilities/F1' });
  const post = () => act(async () => fireEvent.press(screen.getByTestId('note-save')));
  async function write() {
    fireEvent.press(await screen.findByTestId('facility-notes-add'));
    fireEvent.changeText(await screen.findByTestId('note-body'), ' North gate ');
    await post();
  }
  await write();
  // Closes the failure dialog. The sheet is still open with its text, so the second try needs just
  // a press.
  fireEvent.press(await screen.findByText('OK'));
  await waitFor(() => expect(screen.getByTestId('note-save')).toBeEnabled());
  await post();
  await waitFor(() => expect(screen.queryByTestId('note-save')).toBeNull());
  await write();
  const sent = network.sentTo(`POST ${FACILITY}/notes`);
  const keys = sent.map(({ headers }) => headers['idempotency-key']);
  // Three posts are expected: the failed one and its retry share a key, and the same words written
  // again get another.
  expect(keys.map((key) => key === keys[0])).toEqual([true, true, false]);
  // The body is sent trimmed, with the kind that the sheet starts on.
  expect(sent[1]?.json).toEqual({ kind: 'entrance', body: 'North gate' });
});
