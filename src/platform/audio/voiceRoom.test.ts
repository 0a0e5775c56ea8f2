/*
 * Runs joinVoiceRoom against mocked rooms and a mocked microphone permission, with `state` holding
 * the last report that the call gave. Each test joins, lets the pending promises run out with
 * `settle`, then drives the mock room or the returned call and looks at the state, the tracks or
 * the audio session. The tests end by leaving and settling, so that no hold on the call audio
 * passes into the next one.
 */
import { AudioSession } from '@livekit/react-native';
import { audio } from '@/__mocks__/expo-audio';
import { rooms } from '@/__mocks__/livekit-client';
import { type CallState, joinVoiceRoom, NOT_CONNECTED } from './voiceRoom';

/**
 * setImmediate fires after the queue of promise callbacks is empty, so one wait covers a whole
 * chain of mocked steps.
 */
const settle = () => new Promise((resolve) => setImmediate(resolve));
let state: CallState;
const join = () =>
  joinVoiceRoom({ url: 'wss://voice.test', token: 'key' }, (next) => {
    state = next;
  });

beforeEach(() => {
  jest.clearAllMocks();
  rooms.length = 0;
  audio.allowed = true;
  state = NOT_CONNECTED;
});

test('it joins with the microphone on, and follows the partner and the mute button', async () => {
  const call = join();
  await settle();
  expect(rooms[0]?.joined).toEqual({ url: 'wss://voice.test', token: 'key' });
  // The user's own voice must not count as the partner's: with nobody else in the room, 'me' is
  // compared with undefined.
  rooms[0]?.hear('me');
  expect(state).toEqual({ connected: true, partnerInRoom: false, partnerSpeaking: false, muted: false });
  rooms[0]?.admit('ann');
  expect(state).toMatchObject({ partnerInRoom: true, partnerSpeaking: false });
  rooms[0]?.hear('me', 'ann');
  call.toggleMute();
  await settle();
  expect(state).toMatchObject({ partnerSpeaking: true, muted: true });
  call.leave();
  await settle();
});

test('without the microphone the user listens, and unmuting asks again', async () => {
  audio.allowed = false;
  const call = join();
  await settle();
  expect(state).toMatchObject({ connected: true, muted: true });
  audio.allowed = true;
  call.toggleMute();
  // The second press comes while the first is still opening the microphone and is dropped by
  // `isSwitching`; otherwise a second track could be published.
  call.toggleMute();
  await settle();
  expect(state.muted).toBe(false);
  expect(rooms[0]?.tracks).toHaveLength(1);
  call.leave();
  await settle();
});

test('leaving at any step of the joining leaves no microphone, connection or in-call mode', async () => {
  const { startAudioSession, stopAudioSession } = jest.mocked(AudioSession);
  // Round 0 leaves at once and round 39 after 39 promise turns, so that leaving falls between
  // different awaits of the joining.
  for (let steps = 0; steps < 40; steps += 1) {
    const call = join();
    for (let step = 0; step < steps; step += 1) await Promise.resolve();
    call.leave();
    await settle();
    // Jest numbers the calls of all mocks in one sequence. Index `steps` also demands one stop for
    // each round so far: a missing one is undefined and fails.
    expect(stopAudioSession.mock.invocationCallOrder[steps]).toBeGreaterThan(
      startAudioSession.mock.invocationCallOrder.at(-1) ?? 0,
    );
  }
  // Shows that the last round got as far as publishing, so 40 rounds do reach the end of the
  // joining.
  expect(rooms.at(-1)?.localParticipant.audioTrackPublications.size).toBe(1);
  expect(rooms.filter((room) => room.state !== 'disconnected' || room.tracks.some(({ live }) => live))).toEqual([]);
});

test('moving on to the next room keeps the in-call mode', async () => {
  const first = join();
  await settle();
  first.leave();
  // Leaving gives up the audio only in a promise callback, so this join takes its own hold first.
  const second = join();
  await settle();
  expect(AudioSession.stopAudioSession).not.toHaveBeenCalled();
  second.leave();
  await settle();
  expect(AudioSession.stopAudioSession).toHaveBeenCalledTimes(1);
});
