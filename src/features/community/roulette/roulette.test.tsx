/*
 * Runs the signed-in app at `/roulette` against a fake network and a mocked voice client, then
 * checks which requests went out in which order and which microphones are live. A test sets its
 * answers first, opens the screen, often through `startCall`, and presses buttons by test ID.
 * `lateAnswer` holds an answer back, so that something can happen between a request and its
 * answer. `rooms` is shared by the tests and emptied before each one.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { AppRegistry } from 'react-native';
import { rooms } from '@/__mocks__/livekit-client';
import { fakeNetwork, lateAnswer } from '@/core/api/network.testing';
import { startSignedIn } from '@/core/shell/app.testing';

const network = fakeNetwork();
const R = '/api/v1/community/roulette';

/**
 * One second is the shortest interval that `pollInterval` allows, which keeps the tests that wait
 * for several polls short.
 */
const state = (status: string, more = {}) => ({
  body: { status, voice_available: true, online_count: 2, poll_ms: 1000, ...more },
});
/**
 * The room doubles as the session's `ulid`: another room is another pairing, while another token
 * for the same room is still the same call.
 */
const chatting = (room: string, token: string) =>
  state('chatting', {
    session: { ulid: room, partner: { display_name: 'Wade T.' } },
    voice: { url: 'wss://voice.example', room, token },
  });
const press = (testID: string) => act(async () => fireEvent.press(screen.getByTestId(testID)));
/**
 * Counts the reads so far, the one on opening included, not those since the last check. Polls come
 * a second apart, so the usual timeout of `waitFor` would be too short.
 */
const polled = (times: number) =>
  waitFor(() => expect(network.sentTo(`GET ${R}`)).toHaveLength(times), { timeout: 5000 });

// Android's side of a headless task.
let runningTasks = 0;
const registered = jest.spyOn(AppRegistry, 'registerHeadlessTask');
/**
 * The registered value is a provider: the first call gets the task, the second runs it with empty
 * data. `runningTasks` stays raised until the task's promise is settled.
 */
async function startTask(name: string) {
  runningTasks += 1;
  await registered.mock.calls.find(([key]) => key === name)?.[1]()({});
  runningTasks -= 1;
}
Object.assign(globalThis.expo.modules, { BackgroundTimers: { startTask } });

// The answer to `leave` is a default, since ending a call or closing the screen sends one. Tests
// in which it has to fail set their own.
beforeEach(() => {
  rooms.length = 0;
  network.answer(`POST ${R}/leave`, state('idle'));
});

/** Every microphone that was opened, and whether it still is. */
const microphones = () => rooms.flatMap(({ tracks }) => tracks.map(({ live }) => live));
/**
 * Leaves out the reads, so polls in between don't disturb the expected order of actions.
 */
const actions = () => network.requests.filter(({ method, path }) => method === 'POST' && path.startsWith(R));
const actionNames = () => actions().map(({ path }) => path.slice(R.length + 1));

/**
 * Answers only the join; the test has to set the reads beforehand. The online count is awaited
 * first, because the start button is still loading until the state has been read. On return
 * exactly one microphone has been opened, and it is live.
 */
async function startCall() {
  network.answer(`POST ${R}/join`, chatting('one', 'a'));
  await startSignedIn(network, { address: '/roulette' });
  await screen.findByText('2 drivers online');
  await press('roulette-start');
  await screen.findByTestId('roulette-mute');
  await waitFor(() => expect(microphones()).toEqual([true]));
}

test('a new token keeps the call, a new room replaces it, and a late poll doesn’t bring the old one back', async () => {
  const poll = lateAnswer();
  // The reads in order: idle on opening, the same room with token `b`, one held back until after
  // "Next", and the new room.
  network.answer(`GET ${R}`, state('idle'), chatting('one', 'b'), poll.answer, chatting('two', 'c'));
  network.answer(`POST ${R}/next`, chatting('two', 'c'));
  await startCall();
  await polled(3);
  await press('roulette-next');
  await waitFor(() => expect(rooms).toHaveLength(2));
  // This read began before "Next" and still names the old room. `carryOut` cancels it before
  // writing its own answer, so it must not bring room `one` back.
  await act(async () => poll.give(chatting('one', 'b')));
  await polled(4);
  // Token `a` from the join is still the one in use for the first room, although a poll has
  // answered with `b`: a new token alone must not reconnect.
  expect(rooms.map(({ joined, state }) => `${joined?.token} ${state}`)).toEqual(['a disconnected', 'c connected']);
  await press('roulette-stop');
  await screen.findByTestId('roulette-start');
  expect(microphones()).toEqual([false, false]);
});

/** Both taps come before anything has been drawn. */
const pressTwice = (testID: string) =>
  act(async () => {
    const button = screen.getByTestId(testID);
    fireEvent.press(button);
    fireEvent.press(button);
  });

/**
 * Here the second tap comes when the new partner's room is already open, and it still must not
 * count.
 */
async function pressOnceTheNextIsThere(testID: string) {
  await press(testID);
  await waitFor(() => expect(rooms).toHaveLength(2));
  await press(testID);
}

test.each([
  ['on their way', pressTwice],
  ['there already', pressOnceTheNextIsThere],
])('two quick taps on "Next" don’t hang up on a partner who is %s', async (_, tapTwice) => {
  network.answer(`GET ${R}`, state('idle'), chatting('one', 'a'));
  network.answer(`POST ${R}/next`, chatting('two', 'b'), chatting('three', 'c'));
  await startCall();
  network.answer(`GET ${R}`, chatting('two', 'b'));
  await tapTwice('roulette-next');
  await polled(4);
  // A second `next` in this list would mean that partner `two` was dropped unheard.
  expect(actionNames()).toEqual(['join', 'next']);
  // The button must not stay deaf: a later tap is a new wish and brings the third room.
  await press('roulette-next');
  await waitFor(() => expect(rooms).toHaveLength(3));
});

test('two quick taps on "Start" join once, and after a failure it can be pressed again', async () => {
  network.answer(`GET ${R}`, state('idle'));
  network.answer(`POST ${R}/join`, { status: 500 }, chatting('one', 'a'));
  // The second of two taps, if it were let through, would find the session from the join in the
  // cache and send `next`. This answer is there for that case, and the last check shows that it
  // isn't used.
  network.answer(`POST ${R}/next`, chatting('two', 'b'));
  await startSignedIn(network, { address: '/roulette' });
  await screen.findByText('2 drivers online');
  await pressTwice('roulette-start');
  await screen.findByText('Couldn’t start. Try again.');
  expect(actionNames()).toEqual(['join']);
  await pressTwice('roulette-start');
  await screen.findByTestId('roulette-mute');
  expect(actionNames()).toEqual(['join', 'join']);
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
  // The leave waits for its turn behind the join. If it overtook the join, the user would be left
  // in the queue with the screen closed.
  expect(network.sentTo(`POST ${R}/leave`)).toEqual([]);
  join.give(state('waiting'));
  await waitFor(() => expect(network.sentTo(`POST ${R}/leave`)).toHaveLength(1));
});

test.each([
  ['moves on', false, 1],
  ['doesn’t queue again somebody who has hung up meanwhile', true, 0],
])('a report that is through %s', async (_, hangsUp, nexts) => {
  const report = lateAnswer();
  network.answer(`GET ${R}`, state('idle'), chatting('one', 'a'));
  network.answer(`POST ${R}/report`, report.answer);
  network.answer(`POST ${R}/next`, state('waiting'));
  // The server still has the call when the report is through.
  network.answer(`POST ${R}/leave`, 'offline');
  await startCall();
  fireEvent.press(await screen.findByTestId('roulette-report'));
  await act(async () => fireEvent.press(screen.getByText('Report')));
  // The leave fails, so the cache keeps the session and the pairing check alone would let `next`
  // through. It is the disappearance of the partner's buttons that has to stop it.
  if (hangsUp) await press('roulette-stop');
  await act(async () => report.give({ status: 201 }));
  await screen.findByText('Thanks — we’ll review it.');
  await act(async () => fireEvent.press(screen.getByText('OK')));
  // The undefined reason is dropped when the body is turned into JSON, which leaves an empty
  // object.
  expect(network.sentTo(`POST ${R}/report`)[0]?.json).toEqual({});
  expect(network.sentTo(`POST ${R}/next`)).toHaveLength(nexts);
});

const block = async () => {
  await press('roulette-block');
  await act(async () => fireEvent.press(screen.getByText('Block')));
};

// Each row ends with the requests in the order they must go out. The leave is last, and a block
// comes before it, because the leave would take away the partner whom the block is meant for.
test.each([
  ['End', () => press('roulette-stop'), ['join', 'next', 'leave']],
  ['Block', block, ['join', 'next', 'block', 'leave']],
  ['Back', () => press('roulette-back'), ['join', 'next', 'leave']],
])('%s silences the phone while a next is on its way, whose answer opens nothing', async (_, silence, sent) => {
  const next = lateAnswer();
  network.answer(`GET ${R}`, state('idle'), chatting('one', 'a'));
  network.answer(`POST ${R}/next`, next.answer);
  network.answer(`POST ${R}/block`, state('idle'));
  await startCall();
  await press('roulette-next');
  await silence();
  await waitFor(() => expect(microphones()).toEqual([false]));
  await act(async () => next.give(chatting('two', 'b')));
  await waitFor(() => expect(actionNames()).toEqual(sent));
  // The late answer names room `two`, but the user no longer takes part, so it may reach the cache
  // without opening a second room.
  expect(rooms).toHaveLength(1);
});

test('a call that the server still has is not opened, and starting again brings somebody else', async () => {
  network.answer(`GET ${R}`, chatting('one', 'a'));
  network.answer(`POST ${R}/next`, chatting('two', 'b'));
  await startSignedIn(network, { address: '/roulette' });
  await screen.findByText('2 drivers online');
  // The server reports a call, yet nothing is opened before "Start": a call left over from earlier
  // must not switch the microphone on.
  expect(rooms).toEqual([]);
  await press('roulette-start');
  await waitFor(() => expect(rooms[0]?.joined?.token).toBe('b'));
  // With a session in the cache, `start` sends `next`; a join would bring the old partner back.
  expect(actionNames()).toEqual(['next']);
});

test('after an end that the server never heard of, the next call opens with somebody else', async () => {
  const next = lateAnswer();
  network.answer(`GET ${R}`, state('idle'), chatting('one', 'a'));
  network.answer(`POST ${R}/leave`, 'offline');
  network.answer(`POST ${R}/next`, next.answer);
  await startCall();
  await press('roulette-stop');
  await press('roulette-start');
  // The failed leave changes nothing in the cache, so the session of `one` is still there and
  // `start` picks `next` instead of a join.
  await waitFor(() => expect(actionNames()).toEqual(['join', 'leave', 'next']));
  expect(microphones()).toEqual([false]);
  await act(async () => next.give(chatting('two', 'b')));
  await waitFor(() => expect(rooms.map(({ joined }) => joined?.token)).toEqual(['a', 'b']));
});

test('a block without an answer asks again, and the next call waits for it', async () => {
  network.answer(`GET ${R}`, state('idle'), chatting('one', 'a'));
  network.answer(`POST ${R}/block`, 'offline', state('idle'));
  await startCall();
  await block();
  await screen.findByText('Network error. Check your connection.');
  expect(microphones()).toEqual([false]);
  await press('roulette-start');
  // "Start" has been pressed, but its join is held up: the block keeps its turn while the dialog
  // asks whether to try again.
  expect(actionNames()).toEqual(['join', 'block']);
  await act(async () => fireEvent.press(screen.getByText('Block')));
  // The repeated block goes through, then the leave, and only then the join. By now the cached
  // state is idle and without a session, hence `join` and not `next`.
  await waitFor(() => expect(actionNames()).toEqual(['join', 'block', 'block', 'leave', 'join']));
  // `block` draws its key once and hands the same one to every try, so the server can tell a
  // repeat from a second block.
  const [first, second] = network.sentTo(`POST ${R}/block`).map(({ headers }) => headers['idempotency-key']);
  expect(first).toBe(second);
});

test('a block doesn’t hit whoever came after', async () => {
  // The read that `block` makes before its request finds `two` where the screen showed `one`, so
  // only the leave goes out.
  network.answer(`GET ${R}`, state('idle'), chatting('two', 'b'));
  await startCall();
  await block();
  await screen.findByText('Wade T. hung up.');
  await waitFor(() => expect(actionNames()).toEqual(['join', 'leave']));
  await act(async () => fireEvent.press(screen.getByText('OK')));
});

test('the end of the session silences the phone', async () => {
  // The 401 comes with the third read, after at least one poll interval, hence the longer timeout
  // below.
  network.answer(`GET ${R}`, state('idle'), chatting('one', 'a'), { status: 401 });
  await startCall();
  await waitFor(() => expect(microphones()).toEqual([false]), { timeout: 5000 });
});

test('the timers are kept running in the background from the joining to the leaving', async () => {
  network.answer(`GET ${R}`, state('idle'), state('waiting'));
  network.answer(`POST ${R}/join`, state('waiting'));
  await startSignedIn(network, { address: '/roulette' });
  await screen.findByText('2 drivers online');
  await waitFor(() => expect(runningTasks).toBe(0));
  await press('roulette-start');
  await polled(2);
  // No room is open while waiting, so it is the polling alone that holds the task. Stopping the
  // search ends the polling, and the effect's cleanup lets the task finish.
  expect(runningTasks).toBe(1);
  await press('roulette-stop-search');
  await waitFor(() => expect(runningTasks).toBe(0));
});
