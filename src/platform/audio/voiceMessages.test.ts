/*
 * Tests the recorder and player hooks against a mocked audio library. Its lists of recorders and
 * players show what is still held, so an empty list means that the hook let go of everything.
 * Permission, failed stops and playback reports are steered through the same mock, and its flags
 * and the cache folder are reset before each test.
 */
import { act, renderHook } from '@testing-library/react-native';
import { audio, requestRecordingPermissionsAsync } from '@/__mocks__/expo-audio';
import { isVisitingOtherApp } from '../device/otherApp';
import { cacheFolder, deleteFile, fileExists, listFolder } from '../files/files';
import { hasAudio } from './recording';
import { hasSpeech } from './speech';
import { usePlayer } from './usePlayer';
import { useRecorder } from './useRecorder';

beforeEach(async () => {
  Object.assign(audio, { allowed: true, stopFails: false });
  for (const name of await listFolder(cacheFolder)) await deleteFile(cacheFolder + name);
});

async function expectNothingLeft() {
  // The hook doesn't wait for a discard to end, so one turn of the event loop lets the release and
  // the deletion finish first.
  await new Promise((resolve) => setImmediate(resolve));
  expect(audio.recorders).toEqual([]);
  expect(await listFolder(cacheFolder)).toEqual([]);
}

test('a double press records one take, and finishing hands over its file', async () => {
  expect([hasAudio(), hasSpeech()]).toEqual([true, true]);
  const recorder = renderHook(useRecorder).result.current;
  // The first start stores its take before its first `await`, so the second finds it and answers
  // "failed".
  expect(await Promise.all([recorder.start(), recorder.start()])).toEqual(['recording', 'failed']);
  expect(audio.recorders).toMatchObject([{ isRecording: true }]);
  expect(await fileExists((await recorder.finish()) ?? '')).toBe(true);
  expect(audio.recorders).toEqual([]);
});

test('the question for the microphone counts as an errand, and a refusal can be followed by a new try', async () => {
  const recorder = renderHook(useRecorder).result.current;
  let wasErrand = false;
  // Read inside the mocked question, while `fromOtherApp` is still waiting for its answer.
  requestRecordingPermissionsAsync.mockImplementationOnce(async () => {
    wasErrand = isVisitingOtherApp();
    return { granted: false };
  });
  expect(await recorder.start()).toBe('refused');
  expect(wasErrand).toBe(true);
  // Works only because the refusal cleared the current take; a take left behind would make this
  // "failed".
  expect(await recorder.start()).toBe('recording');
  recorder.discard();
  await expectNothingLeft();
});

test('a stop that Android could not complete gives no file', async () => {
  const recorder = renderHook(useRecorder).result.current;
  await recorder.start();
  audio.stopFails = true;
  expect(await recorder.finish()).toBeNull();
  await expectNothingLeft();
});

test('going away at any step of the start gives the microphone back', async () => {
  let last = '';
  // Each round lets the start run one microtask longer before the unmount: round 0 unmounts right
  // after the call, round 29 after 29 microtasks.
  for (let steps = 0; steps < 30; steps += 1) {
    const { result, unmount } = renderHook(useRecorder);
    const started = result.current.start();
    for (let step = 0; step < steps; step += 1) await Promise.resolve();
    unmount();
    last = await started;
    await expectNothingLeft();
  }
  // Shows that the rounds reached the end of the start; with too few steps, its last stages would
  // go untested.
  expect(last).toBe('recording');
});

test('a player is made by the first play, and goes when its row shows another file', () => {
  const { result, rerender, unmount } = renderHook(usePlayer, { initialProps: 'file:///a.m4a' });
  expect(audio.players).toEqual([]);
  act(() => result.current.play());
  act(() => audio.players[0]?.report({ duration: 7, currentTime: 2 }));
  expect(result.current).toMatchObject({ playing: true, duration: 7, position: 2 });
  rerender('file:///b.m4a');
  expect(audio.players).toEqual([]);
  // Going back to the first file shows it unplayed, because closing its player also cleared what
  // was heard.
  rerender('file:///a.m4a');
  expect(result.current).toMatchObject({ playing: false, position: 0 });
  act(() => result.current.play());
  unmount();
  expect(audio.players).toEqual([]);
});

test('a message that starts pauses the one that plays, and leaves a closed one alone', () => {
  const first = renderHook(usePlayer, { initialProps: 'file:///a.m4a' });
  const second = renderHook(usePlayer, { initialProps: 'file:///b.m4a' });
  act(() => first.result.current.play());
  act(() => second.result.current.play());
  expect([first.result.current.playing, second.result.current.playing]).toEqual([false, true]);

  // Taken before the unmount, which removes the closed player from the list.
  const [, released] = audio.players;
  second.unmount();
  // On the phone every call to a released player throws.
  const pause = released && jest.spyOn(released, 'pause');
  // Closing the second player cleared `latest`, so this play has nothing to pause.
  act(() => first.result.current.play());
  expect(first.result.current.playing).toBe(true);
  expect(pause).not.toHaveBeenCalled();
});
