/*
 * Runs the signed-in app against a fake network and checks what its chat screens show and what
 * they send. Each test first sets the answers for the routes it needs, then opens an address,
 * because the screens ask for their data as soon as they are mounted. After that it presses, types
 * and moves the fake clock forward, and looks at both the screen and the recorded requests. The
 * network, the foreground state and the audio mock are shared by the tests, so requests are
 * emptied before a count and account data is cleared after each test.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { router } from 'expo-router';
import { audio } from '@/__mocks__/expo-audio';
import { fakeNetwork, lateAnswer } from '@/core/api/network.testing';
import { clearAccountData } from '@/core/session/accountData';
import { startSignedIn } from '@/core/shell/app.testing';
import { fakeForeground } from '@/core/shell/foreground.testing';
import { crossInto } from '@/kit/format/clock.testing';

const network = fakeNetwork();
const goTo = fakeForeground();

const THREAD = '/api/v1/driver/chats/C1/messages';
const READ = 'POST /api/v1/driver/chats/C1/read';
const MARKET_THREAD = '/api/v1/marketplace/chats/M1/messages';

/**
 * Fake time moves inside `act`, and the async form lets promises settle between timers, so polls,
 * answers and renders have all happened when it returns.
 */
const pass = (seconds: number) => act(() => jest.advanceTimersByTimeAsync(seconds * 1000));
/**
 * Each message has the same `sent_at` unless a test overrides it, so tests about days or times
 * must set their own.
 */
const message = (ulid: string, body: string, mine = true) => ({
  ulid,
  body,
  mine,
  read: false,
  sent_at: '2026-03-01T10:00:00Z',
});
/**
 * Replaces the whole content of the team thread. Called again during a test, it decides what the
 * next read brings and leaves the screen as it is until then.
 */
const holds = (...data: object[]) => network.answer(`GET ${THREAD}`, { body: { data } });

/**
 * The short wait lets the work begun by the press settle. It is far below the 12 s of a poll, so a
 * press hardly shifts the counts of requests.
 */
async function press(testID: string) {
  fireEvent.press(screen.getByTestId(testID));
  await pass(0.1);
}

/**
 * Waits for either of two markers, since the address may lead to a thread or to the list. The
 * extra second gives the first requests time to be answered before a test looks or counts.
 */
async function open(address: string) {
  await startSignedIn(network, { address });
  await screen.findByTestId(/chat-wallpaper|chats-hero/, { includeHiddenElements: true });
  await pass(1);
}

/**
 * Both kinds of thread name their input and send button alike, apart from the prefix, so
 * `market-chat` as the field drives the marketplace composer.
 */
async function send(text: string, field = 'chat') {
  fireEvent.changeText(screen.getByTestId(`${field}-input`), text);
  await press(`${field}-send`);
}

async function leaveAndReturn() {
  await goTo('background');
  await goTo('active');
}

// Without this, messages, drafts or cached lists of one test could show up in the next, since they
// use the same chat ids.
afterEach(() => clearAccountData('account-deleted'));

describe('a team thread', () => {
  // The columns are what the poll finds besides message 1, the id of the bubble expected then, and
  // the late answer to the sending. The local id stays until the server's copy arrives; the answer
  // may carry the message or have no body at all.
  test.each([
    ['without it', [], 'local-1-2', { body: { data: message('2', 'Ok') } }],
    ['without it', [], 'local-1-2', { status: 201 }],
    ['with it', [message('2', 'Ok')], '2', { body: { data: message('2', 'Ok') } }],
  ])('a slow message shows once through a poll %s, and after its answer', async (_, arrived, shown, answer) => {
    const slow = lateAnswer();
    // Message 1 already has the same text as the one to be sent, so a match by text alone would
    // take the old message for the new one and show a single bubble.
    holds(message('1', 'Ok'));
    network.answer(`POST ${THREAD}`, slow.answer);
    await open('/chats/C1');
    // The spaces must not keep the polled "Ok" from being recognised as this message; otherwise
    // three bubbles would show.
    await send(' Ok ');
    holds(message('1', 'Ok'), ...arrived);
    // Emptied so that the count below covers the 12.5 s alone, which hold one poll of 12 s.
    network.requests.length = 0;
    await pass(12.5);
    expect(network.sentTo(`GET ${THREAD}`)).toHaveLength(1);
    expect(screen.getByTestId(`chat-message-${shown}`)).toBeOnTheScreen();
    expect(screen.getAllByText('Ok')).toHaveLength(2);

    // With reads of the thread left silent, what shows next depends on the answer to the sending
    // and not on a fresh read that could hide a duplicate.
    network.answer(`GET ${THREAD}`, 'silent');
    slow.give(answer);
    await pass(1);
    expect(screen.getAllByText('Ok')).toHaveLength(2);
  });

  // An empty field gets the failed text back, while a field in use keeps what has been typed
  // since.
  test.each([
    ['', 'First'],
    ['Third', 'Third'],
  ])('a failed message takes its own bubble only; a field with "%s" then holds "%s"', async (typed, left) => {
    const first = lateAnswer();
    network.answer('GET /api/v1/driver/chats', { body: { data: [{ ulid: 'C1', name: 'Nadia Cole' }] } });
    holds();
    // The first sending waits for its answer and the second gets none, so both bubbles are pending
    // when the first is refused.
    network.answer(`POST ${THREAD}`, first.answer, 'silent');
    await open('/chats/C1');
    // Opening an empty thread reports nothing as read; the one report counted at the end goes out
    // later.
    expect(network.sentTo(READ)).toEqual([]);
    await send('First');
    await send('Second');
    fireEvent.changeText(screen.getByTestId('chat-input'), typed);
    first.give({ status: 422, body: { message: 'Too rude.' } });
    await pass(1);

    // The dialog joins the server's reason with the recipient and the text, because two messages
    // were under way and the user must know which one failed.
    expect(screen.getByText('Too rude.\n\n“To Nadia Cole: First”')).toBeOnTheScreen();
    fireEvent.press(screen.getByText('OK'));
    // Text queries don't look at the value of an input, so this proves that the bubble is gone
    // even in the case where the field holds "First" again.
    expect(screen.queryByText('First')).toBeNull();
    expect(screen.getByText('Second')).toBeOnTheScreen();
    expect(screen.getByTestId('chat-input')).toHaveDisplayValue(left);
    expect(network.sentTo(READ)).toHaveLength(1);
  });

  // The last column is the number of different idempotency keys among two sendings. Text put back
  // into the field keeps its key, so a server can tell a repeat; typing makes a new message even
  // when the words are equal.
  test.each([
    ['put back into the field is the same one when it is sent again', () => press('chat-send'), 1],
    ['typed anew is another one', () => send('Arrived'), 2],
  ])('a message whose answer was lost and that is %s', async (_, sendAgain, messages) => {
    holds();
    // The first sending fails without an answer, so the app can't know whether the message
    // arrived; the second succeeds.
    network.answer(`POST ${THREAD}`, 'offline', { body: { data: message('2', 'Arrived') } });
    await open('/chats/C1');
    await send('Arrived');
    fireEvent.press(screen.getByText('OK'));
    expect(screen.getByTestId('chat-input')).toHaveDisplayValue('Arrived');
    await sendAgain();
    const keys = network.sentTo(`POST ${THREAD}`).map(({ headers }) => headers['idempotency-key']);
    expect([keys.length, new Set(keys).size]).toEqual([2, messages]);
  });

  test('it is read once for each opening, and shows what has come since the last', async () => {
    const CHATS = 'GET /api/v1/driver/chats';
    const reads = () => [network.sentTo(`GET ${THREAD}`).length, network.sentTo(CHATS).length];
    const last_at = message('1', 'Hello').sent_at;
    const lists = (chat: object) => network.answer(CHATS, { body: { data: [{ ulid: 'C1', name: 'Nadia', ...chat }] } });
    lists({ last_at, unread_count: 1 });
    holds(message('1', 'Hello', false));
    await open('/chats');
    network.requests.length = 0;
    await press('chat-C1');
    await pass(1);
    // One report, one read of the thread and one of the chat list. Little more than a second has
    // passed, so no poll of 12 s is among them.
    expect([network.sentTo(READ).length, ...reads()]).toEqual([1, 1, 1]);

    act(() => router.back());
    // The thread grows while the list is on screen, so opening it again must read it anew and not
    // just show what was kept from before.
    holds(message('1', 'Hello', false), message('2', 'Dock 7', false));
    await pass(5);
    await press('chat-C1');
    await pass(1);
    expect(screen.getByTestId('chat-message-2')).toBeOnTheScreen();

    // Something comes between the reading and the report.
    act(() => router.back());
    await pass(5);
    // One minute after the first message, so the list tells of something newer than the thread
    // held when it was last read.
    const later = new Date(Date.parse(last_at) + 60_000).toISOString();
    lists({ last_at: later });
    // The answer is a function so that message 3 appears on the server only once the report is
    // being handled, after the thread has been read. It must show within about a second, without
    // waiting for the next poll.
    network.answer(READ, () => {
      holds({ ...message('3', 'Not 7: 12', false), sent_at: later });
      return { status: 204 };
    });
    await press('chat-C1');
    await pass(1);
    expect(screen.getByTestId('chat-message-3')).toBeOnTheScreen();
  });

  test('a day has one separator, above its first message', async () => {
    // The date is built from local parts, so the day is right in whatever time zone the tests run.
    // The month counts from 0, so 2 is March.
    const on = (ulid: string, day: number) => ({
      ...message(ulid, 'Hi'),
      sent_at: new Date(2020, 2, day).toISOString(),
    });
    holds(on('1', 1), on('2', 1), on('3', 2));
    await open('/chats/C1');
    // A separator is part of the bubble's text content, so a message without one starts directly
    // with its body, as message 2 does.
    expect(screen.getByTestId('chat-message-1')).toHaveTextContent(/^Mar 1, 2020Hi/);
    expect(screen.getByTestId('chat-message-2')).toHaveTextContent(/^Hi/);
    expect(screen.getByTestId('chat-message-3')).toHaveTextContent(/^Mar 2, 2020Hi/);
  });

  test('left open past midnight and a time-zone border, it tells the day and the time of here and now', async () => {
    // The message is ten minutes old. In a zone six hours behind UTC it was sent at 12:30 AM on
    // March 2, so it belongs to today.
    jest.useFakeTimers({ now: new Date('2026-03-02T06:40:00Z') });
    holds({ ...message('1', 'At 8 tomorrow', false), sent_at: '2026-03-02T06:30:00Z' });
    await open('/chats/C1');
    const shown = () => screen.getByTestId('chat-message-1');
    expect(shown()).toHaveTextContent(/^TodayAt 8 tomorrow12:30\sAM$/);
    // Offline, no fresh data can cause a render, so the changed labels must come from the clock
    // and the zone.
    network.setOnline(false);
    // One hour further west the message is from 11:30 PM on March 1 and now is about 11:41 PM,
    // still the same day. Twenty minutes later it is past midnight, which makes it yesterday's.
    crossInto('America/Denver');
    await pass(60);
    expect(shown()).toHaveTextContent(/^TodayAt 8 tomorrow11:30\sPM$/);
    await pass(20 * 60);
    expect(shown()).toHaveTextContent(/^YesterdayAt 8 tomorrow11:30\sPM$/);
    // The faked date would otherwise remain in force for the tests that follow.
    jest.setSystemTime(jest.getRealSystemTime());
  });

  test('a screen reader says who wrote each message', async () => {
    network.answer('GET /api/v1/driver/chats', { body: { data: [{ ulid: 'C1', name: 'Nadia Cole' }] } });
    holds(message('1', 'Where are you?', false), message('2', 'In Reno'));
    await open('/chats/C1');
    // The author's name comes from the chat list, not from the message, and the label ends with
    // the time, hence the digit.
    expect(screen.getByLabelText(/^Nadia Cole, Where are you\?, \d/)).toBeOnTheScreen();
    expect(screen.getByLabelText(/^You, In Reno, \d/)).toBeOnTheScreen();
  });

  test('it is asked for every 12 s, reported as read once, and left alone in the background', async () => {
    holds(message('1', 'Hello', false));
    await open('/chats/C1');
    network.requests.length = 0;
    holds(message('1', 'Hello', false), message('2', 'Again', false));
    await pass(60);
    // Polls every 12 s make five in 60 s. Message 2 arrives with them, yet causes no second
    // report, as the opening has already sent one.
    expect([network.sentTo(`GET ${THREAD}`).length, network.sentTo(READ).length]).toEqual([5, 0]);
    await goTo('background');
    network.requests.length = 0;
    // Ten minutes would hold fifty polls in the foreground.
    await pass(600);
    expect(network.requests).toEqual([]);
    await goTo('active');
  });
});

describe('a voice message', () => {
  // Permission is granted anew here because the last test of this group takes it away in the
  // shared mock.
  beforeEach(async () => {
    holds();
    audio.allowed = true;
    await open('/chats/C1');
  });

  test('is recorded through an emoji, counts down while it plays, and plays again from its start', async () => {
    await press('chat-emoji-toggle');
    await press('chat-mic');
    // The emoji puts text into the field, which hides the microphone button. The recording must
    // survive that, so the button's component has to stay mounted.
    await press('chat-emoji-👍');
    await pass(65);
    expect(screen.getByText('Recording… 1:05')).toBeOnTheScreen();
    await press('chat-record-send');
    expect(screen.getByText('Only on this phone')).toBeOnTheScreen();
    // The recording isn't sent to the server, so it must not carry the mark of a sent message.
    expect(screen.queryByTestId('chat-tick-sent')).toBeNull();

    await press('chat-voice-play');
    const [player] = audio.players;
    // With 60 of 65 seconds played, the label shows the 5 that are left.
    act(() => player?.report({ duration: 65, currentTime: 60 }));
    expect(screen.getByTestId('chat-voice-length')).toHaveTextContent('0:05');
    // Stopped 0.1 s before the end, which is under the limit of 0.15 s. The label returns to the
    // full length, and the next press starts from 0 and not from the last tenth.
    act(() => player?.report({ playing: false, currentTime: 64.9 }));
    expect(screen.getByTestId('chat-voice-length')).toHaveTextContent('1:05');
    await press('chat-voice-play');
    expect(player?.status).toMatchObject({ playing: true, currentTime: 0 });
  });

  // The last column is the number of voice bubbles left. Cancelling or opening another screen
  // drops the recording, while going to the background keeps what was said until then.
  test.each([
    ['Cancel', () => press('chat-record-cancel'), 0],
    ['another screen', () => act(async () => router.push('/announcements')), 0],
    ['the background', leaveAndReturn, 1],
  ])('%s gives the microphone back', async (_, leave, kept) => {
    await press('chat-mic');
    expect(audio.recorders).toHaveLength(1);
    await leave();
    await pass(1);
    expect(audio.recorders).toEqual([]);
    // Hidden elements count too, since another screen may be lying over the thread.
    expect(screen.queryAllByTestId('chat-voice-play', { includeHiddenElements: true })).toHaveLength(kept);
  });

  test('needs the microphone', async () => {
    audio.allowed = false;
    await press('chat-mic');
    expect(screen.getByText('Microphone access is needed to record a voice message.')).toBeOnTheScreen();
    fireEvent.press(screen.getByText('OK'));
    expect(screen.queryByTestId('chat-record-send')).toBeNull();
  });
});

test('a marketplace message is sent once, stays after a failure, and leaves what was typed meanwhile', async () => {
  const slow = lateAnswer();
  network.answer(`GET ${MARKET_THREAD}`, {
    body: { chat: { kind: 'connection', role: 'seller', counterpart: 'Luis' } },
  });
  // The first sending is lost and the second waits, which leaves time to type while it is under
  // way.
  network.answer(`POST ${MARKET_THREAD}`, 'offline', slow.answer);
  await open('/chats/market/M1');
  // The user is the seller here, so the counterpart is shown as the buyer.
  expect(screen.getByText('Buyer')).toBeOnTheScreen();
  expect(screen.queryByTestId('market-chat-item')).toBeNull();
  await send('Hello', 'market-chat');
  expect(screen.getByText('Not confirmed')).toBeOnTheScreen();
  expect(screen.getByText(/“To Luis: Hello”/)).toBeOnTheScreen();
  fireEvent.press(screen.getByText('OK'));

  await press('market-chat-send');
  // Pressing send while "Hello" is still under way adds no request: the two counted below are the
  // lost one and its repeat.
  await send('Hello and more', 'market-chat');
  slow.give({ status: 201 });
  await pass(1);
  expect(network.sentTo(`POST ${MARKET_THREAD}`).map(({ json }) => json)).toEqual([
    { body: 'Hello' },
    { body: 'Hello' },
  ]);
  // Once the sending is confirmed, only the sent part is taken from the front of the field: "Hello
  // and more" becomes "and more".
  expect(screen.getByTestId('market-chat-input')).toHaveDisplayValue('and more');
});

// The last column is what the badge shows after the opening. It starts at 3 + 2 = 5; reading the
// team thread leaves 2, reading the marketplace one leaves 3.
test.each([
  ['team', 'chat-C1', 'GET /api/v1/driver/chats', { data: [] }, '2'],
  ['marketplace', 'market-chat-M1', 'GET /api/v1/marketplace/chats', { data: [], unread: 0 }, '3'],
])(
  'the tab counts both kinds of chat, and drops a %s thread that has been opened',
  async (kind, row, list, read, left) => {
    const conversation = { ulid: 'C1', name: 'Nadia Cole', unread_count: 3 };
    network.answer('GET /api/v1/driver/chats', { body: { data: [conversation] } });
    network.answer('GET /api/v1/marketplace/chats', { body: { data: [{ ulid: 'M1' }], unread: 2 } });
    network.answer(`GET ${MARKET_THREAD}`, { body: {} });
    holds(message('1', 'Hello', false));
    await open(kind === 'team' ? '/chats' : '/chats?tab=market');
    const tab = () => screen.getByTestId('tab-chats', { includeHiddenElements: true });
    expect(tab()).toHaveTextContent(/5/);
    // From here on the list answers as it would after the reading, so the badge can drop when it
    // is fetched again.
    network.answer(list, { body: read });
    await press(row);
    await pass(1);
    expect(tab()).toHaveTextContent(new RegExp(left));
  },
);

test.each([
  ['company', 'GET /api/v1/driver/chats', 'chat'],
  ['market', 'GET /api/v1/marketplace/chats', 'market-chat'],
])('of hundreds of chats (%s) only those near the screen are drawn', async (tab, list, row) => {
  network.answer(list, {
    body: { data: Array.from({ length: 400 }, (_, place) => ({ ulid: `C${place}`, name: 'Nadia' })) },
  });
  await open(`/chats?tab=${tab}`);
  expect(screen.getByTestId(`${row}-C0`)).toBeOnTheScreen();
  // The bound is loose on purpose of layout changes, but far below 400, so drawing the whole list
  // would fail.
  expect(screen.getAllByTestId(new RegExp(`^${row}-C`)).length).toBeLessThan(40);
});

test('the Messages tab searches, keeps its rows through a failed poll, and follows every `tab` that arrives', async () => {
  const conversation = { ulid: 'C1', name: 'Nadia Cole', role: 'viewer', unread_count: 10 };
  const chat = { ulid: 'M1', title: 'Reefer', counterpart: 'Luis', role: 'seller' };
  // The first answer fills the list and the next fails, so rows still there after 40 s have
  // outlived a failed poll.
  network.answer('GET /api/v1/driver/chats', { body: { data: [conversation] } }, 'offline');
  network.answer('GET /api/v1/marketplace/chats', { body: { data: [chat], unread: 9 } }, 'offline');
  await open('/chats');
  await pass(40);
  // The text runs together: initials, name, role, and the count of 10 cut to "9+".
  expect(screen.getByTestId('chat-C1')).toHaveTextContent('NCNadia ColeOffice9+');
  // Case and outer spaces don't matter to the search. It matches the marketplace chat alone, so
  // the company list is empty while its badge still counts everything.
  fireEvent.changeText(screen.getByTestId('chats-search'), ' REEF ');
  expect(screen.getByTestId('chats-empty-new')).toBeOnTheScreen();
  expect(screen.getByTestId('chats-tab-company')).toHaveTextContent('Company9+');

  // The second round navigates to the very same address after the user has switched tabs by hand.
  // A screen that reacted only to a changed `tab` would stay on the company list.
  for (const _arrival of [1, 2]) {
    await act(async () => router.navigate('/chats?tab=market'));
    await pass(1);
    expect(screen.getByTestId('market-chat-M1')).toHaveTextContent(/Your listing: Reefer/);
    await press('chats-tab-company');
    expect(screen.queryByTestId('market-chat-M1')).toBeNull();
  }
});
