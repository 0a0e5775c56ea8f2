import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { rooms } from '@/__mocks__/livekit-client';
import { fakeNetwork, lateAnswer } from '@/core/api/network.testing';
import { startSignedIn } from '@/core/shell/app.testing';

const network = fakeNetwork();
const R = '/api/v1/community/roulette';

const state = (status: string, more = {}) => ({
  body: { status, voice_available: true, online_count: 2, poll_ms: 1000, ...more },
});
const chatting = (room: string, token: string) =>
  state('chatting', {
    session: { partner: { display_name: 'Wade T.' } },
    voice: { url: 'wss://voice.example', room, token },
  });
const press = (testID: string) => act(async () => fireEvent.press(screen.getByTestId(testID)));
const polled = (times: number) =>
  waitFor(() => expect(network.sentTo(`GET ${R}`)).toHaveLength(times), { timeout: 5000 });

beforeEach(() => {
  rooms.length = 0;
  network.answer(`POST ${R}/leave`, state('idle'));
});

test('a new token keeps the call, a new room replaces it, and a late poll doesn’t bring the old one back', async () => {
  const poll = lateAnswer();
  network.answer(`GET ${R}`, chatting('one', 'a'), chatting('one', 'b'), poll.answer, chatting('two', 'c'));
  network.answer(`POST ${R}/next`, chatting('two', 'c'));
  await startSignedIn(network, { address: '/roulette' });
  await screen.findByTestId('roulette-mute');
  await polled(3);
  await press('roulette-next');
  await waitFor(() => expect(rooms).toHaveLength(2));
  await act(async () => poll.give(chatting('one', 'b')));
  await polled(4);
  expect(rooms.map(({ joined, state }) => `${joined?.token} ${state}`)).toEqual(['a disconnected', 'c connected']);
  await press('roulette-stop');
  await screen.findByTestId('roulette-start');
  expect(rooms.flatMap(({ tracks }) => tracks.map(({ live }) => live))).toEqual([false, false]);
});

test('closing while a join is on its way leaves after its answer', async () => {
  const join = lateAnswer();
  network.answer(`GET ${R}`, state('idle'));
  network.answer(`POST ${R}/join`, join.answer);
  await startSignedIn(network, { address: '/roulette' });
  await screen.findByText('2 drivers online');
  await press('roulette-start');
  await press('roulette-back');
  await waitFor(() => expect(screen.queryByText('Truck roulette')).toBeNull());
  expect(network.sentTo(`POST ${R}/leave`)).toEqual([]);
  join.give(state('waiting'));
  await waitFor(() => expect(network.sentTo(`POST ${R}/leave`)).toHaveLength(1));
});
