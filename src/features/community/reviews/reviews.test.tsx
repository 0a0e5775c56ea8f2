/*
 * Runs the reviews screen in the signed-in app against a fake network, mostly to follow a review
 * that is on its way, kept or refused. `lateAnswer` holds a reply back, so that a test can look at
 * the screen or leave it before the server has spoken. Each test begins with the same server
 * summary and ends by clearing the account's data, as kept reviews would otherwise reach the next
 * test.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { openURL } from 'expo-linking';
import { router } from 'expo-router';
import { fakeNetwork, lateAnswer } from '@/core/api/network.testing';
import { clearAccountData } from '@/core/session/accountData';
import { startSignedIn } from '@/core/shell/app.testing';
import { pickPlainImages } from '@/media/pick';
import { deleteFiles, pickedFile } from '@/media/pictures.testing';
import { keptReview } from './keptReviews';
import { submitReview } from './sending';

jest.mock('expo-linking', () => ({ ...jest.requireActual('expo-linking'), openURL: jest.fn(async () => true) }));

jest.mock('@/media/pick', () => ({ ...jest.requireActual('@/media/pick'), pickPlainImages: jest.fn() }));

const network = fakeNetwork();
const REVIEWS = '/api/v1/community/reviews';
const broker = { type: 'broker', id: '704118', name: 'Halden' } as const;

const review = (ulid: string, rating: number, mine = false) => ({ ulid, rating, mine, created_at: '2026-02-02' });
const open = () => startSignedIn(network, { address: '/reviews?type=broker&id=704118&name=Halden' });

beforeEach(() => {
  // The figures deliberately don't fit the two rows: 4.8 of 40 can only be the server's, while
  // figures worked out on the phone come from the rows.
  const reviews = [review('R1', 1, true), review('R2', 2)];
  network.answer(`GET ${REVIEWS}`, { body: { data: { rating: 4.8, count: 40, reviews } } });
});
afterEach(() => act(() => clearAccountData('account-deleted')));
afterEach(deleteFiles);

test('a review on its way replaces the user’s earlier one, and the figures are those of the listed rows', async () => {
  const sent = lateAnswer();
  network.answer(`POST ${REVIEWS}`, sent.answer);
  await open();
  await screen.findByText('40 reviews');
  expect(screen.queryByTestId('broker-contacts')).toBeNull();
  fireEvent.press(screen.getByTestId('star-5'));
  fireEvent.press(screen.getByTestId('review-submit'));
  await screen.findByTestId('review-local');
  // The text of two elements run together, "3.5" and "2 reviews". The new 5 takes the place of the
  // user's earlier 1 and joins the other row's 2: (5 + 2) / 2 = 3.5.
  expect(screen.getByTestId('review-summary')).toHaveTextContent('3.52 reviews');
  sent.give({ status: 201, body: { data: review('R3', 5, true) } });
  // Once the review is sent the summary is read again, so the server's count returns.
  await screen.findByText('40 reviews');
});

test('a kept review that is refused later returns to the form, and is not sent again', async () => {
  network.answer(`POST ${REVIEWS}`, 'offline', { status: 422, body: { message: 'No names, please.' } });
  // Resolves although the network is offline, because the review is kept. Opening the screen then
  // reads the summary, which sends the review again and meets the 422.
  await submitReview(broker, { rating: 2, text: 'Tessa never paid' });
  await open();
  await screen.findByText(/No names, please/);
  fireEvent.press(screen.getByText('OK'));
  await screen.findByDisplayValue('Tessa never paid');
  // The button is disabled at 0 stars, so this shows that the stars came back along with the text.
  expect(screen.getByTestId('review-submit')).toBeEnabled();
  // Nothing is left under the subject's own key, so the next read has nothing to send.
  expect(keptReview(broker)).toBeUndefined();
});

test('a review that is refused after its form was left says so, and is back in the form', async () => {
  const sent = lateAnswer();
  network.answer(`POST ${REVIEWS}`, sent.answer);
  await open();
  fireEvent.changeText(await screen.findByTestId('review-text'), 'Tessa never paid');
  fireEvent.press(screen.getByTestId('star-2'));
  fireEvent.press(screen.getByTestId('review-submit'));
  // `replace` takes the form away for good. The refused review has to wait on the phone until the
  // form opened further down takes it.
  act(() => router.replace('/queue'));
  await act(async () => sent.give({ status: 422, body: { errors: { text: ['No names, please.'] } } }));
  await screen.findByText('No names, please.');
  fireEvent.press(screen.getByText('OK'));
  act(() => router.replace('/reviews?type=broker&id=704118&name=Halden'));
  await screen.findByDisplayValue('Tessa never paid');
});

test.each([
  [['first.png'], 'first.png'],
  [['first.png', 'second.png'], 'second.png'],
])('of the photos %j the form has %s when its review is refused behind another screen', async (picked, left) => {
  const sent = lateAnswer();
  network.answer(`POST ${REVIEWS}`, sent.answer);
  await startSignedIn(network, { address: '/reviews?type=stop&id=7&name=Halden' });
  fireEvent.press(await screen.findByTestId('star-2'));
  for (const name of picked) {
    const image = { uri: await pickedFile(name, '800x600'), width: 800, height: 600 };
    jest.mocked(pickPlainImages).mockResolvedValueOnce({ granted: true, assets: [image] });
    await act(async () => fireEvent.press(screen.getByTestId('review-add-photo')));
    // Submitting empties the form, so the second photo is picked into a fresh one while the first
    // review is still on its way.
    if (name === 'first.png') await act(async () => fireEvent.press(screen.getByTestId('review-submit')));
  }
  // `push` leaves the form mounted underneath, which matters here: a refused photo returns only
  // through the form's state.
  act(() => router.push('/queue'));
  await act(async () => sent.give({ status: 422, body: { errors: { text: ['No names, please.'] } } }));
  fireEvent.press(await screen.findByText('OK'));
  act(() => router.back());
  await screen.findByTestId('review-text');
  // Exactly one file name may be on the screen. A photo picked since the sending wins over the
  // refused one, which returns only to an empty place.
  expect(JSON.stringify(screen.toJSON()).match(/\w+\.png/g)).toEqual([left]);
});

test('a broker’s e-mail address can’t add recipients', async () => {
  await startSignedIn(network);
  await screen.findByTestId('home-user-name');
  const params = { type: 'broker', id: '1', email: 'a@b.example?bcc=c' };
  act(() => router.push({ pathname: '/reviews', params }));
  const line = await screen.findByTestId('broker-email');
  await act(async () => fireEvent.press(line));
  // In a `mailto:` address a bare question mark begins further fields such as `bcc`, so it has to
  // arrive encoded as part of the address.
  expect(openURL).toHaveBeenCalledWith('mailto:a@b.example%3Fbcc%3Dc');
});
