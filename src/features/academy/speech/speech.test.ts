/*
 * Checks how a voice is chosen and how speech requests replace one another, with the native
 * library mocked. The voice cases call `pickVoice` directly. The others load a fresh copy of the
 * speech module through `start`, because that module keeps its voices, its request counter and its
 * answer about presence between calls. They then wait with `settled` before looking at what
 * reached the mock.
 */
import type { Voice } from '@/platform/audio/audioTypes';
import { pickVoice } from './pickVoice';

const mockSpeech = {
  getAvailableVoicesAsync: jest.fn(),
  isSpeakingAsync: jest.fn(),
  speak: jest.fn(),
  stop: jest.fn(),
  maxSpeechInputLength: 4000,
};
// Jest lifts this call above the imports and lets the factory use outer variables only if their
// names begin with "mock". The factory runs when the library is first required, by which time the
// object exists.
jest.mock('expo-speech', () => mockSpeech);
let mockHasSpeech = true;
// The flag is read at each call, not when the mock is set up, so `start` can change it per test.
jest.mock('expo', () => ({ requireOptionalNativeModule: () => (mockHasSpeech ? {} : null) }));

const voice = (name: string, language = 'en-US', quality: Voice['quality'] = 'Default'): Voice => ({
  identifier: name,
  name,
  language,
  quality,
});

/**
 * A timer fires only after the waiting promise callbacks have run, so the whole chain inside
 * `speak` is over by then.
 */
const settled = () => new Promise((resolve) => setTimeout(resolve));

/** The module as it is when the app starts. */
function start(hasSpeech = true): typeof import('./speech') {
  // The order matters: `resetAllMocks` also removes the prepared answers, so the list of voices
  // has to be set after it.
  jest.resetModules();
  jest.resetAllMocks();
  mockHasSpeech = hasSpeech;
  mockSpeech.getAvailableVoicesAsync.mockResolvedValue([voice('plain')]);
  return jest.requireActual('./speech');
}

// With 'en-US' wanted, the second case gives Samantha 10 + 25 + 8 = 43 and the British premium
// voice 5 + 40 = 45, so quality outweighs an exact tag. In the first, 'en_US' counts as exact and
// ties with the later voice at 10, and the earlier one wins. In the last, each voice is ruled out:
// a novelty, one not installed, and another language.
test.each([
  ['exact', [voice('british', 'en-GB'), voice('exact', 'en_US'), voice('later')]],
  ['premium', [voice('Samantha', 'en-US', 'Enhanced'), voice('premium', 'en-GB')]],
  ['better', [voice('x-network'), voice('better', 'en-US', 'Enhanced')]],
  ['x-network', [voice('Ava'), voice('x-network')]],
  ['Ava', [voice('plain'), voice('Ava')]],
  [null, [voice('Bubbles'), voice('premium-notInstalled'), voice('spanish', 'es-US')]],
])('the best voice is %p', (best, voices) => {
  expect(pickVoice(voices, 'en-US')).toBe(best);
});

test('only the latest request is heard, and none after a stop', async () => {
  const { speak, stopSpeaking } = start();
  mockSpeech.isSpeakingAsync.mockResolvedValue(true);
  speak('first');
  speak('second', { lang: 'de', slow: true });
  // An empty text returns before the counter moves, so it doesn't cancel the second request.
  speak('');
  await settled();
  expect(mockSpeech.stop).toHaveBeenCalledTimes(1);
  speak('third');
  stopSpeaking();
  await settled();
  // German has no tag of its own in the speech module and falls back to 'en-US'. The voices are
  // asked for once because the promise is kept per tag.
  expect(mockSpeech.speak.mock.calls).toEqual([['second', { language: 'en-US', voice: 'plain', rate: 0.5 }]]);
  expect(mockSpeech.getAvailableVoicesAsync).toHaveBeenCalledTimes(1);
});

test('when the engine fails to answer, the phone’s own voice speaks', async () => {
  const { speak } = start();
  mockSpeech.isSpeakingAsync.mockRejectedValue(new Error('No engine'));
  mockSpeech.getAvailableVoicesAsync.mockRejectedValue(new Error('No engine'));
  speak('hola', { lang: 'es' });
  await settled();
  // Without a list no voice is chosen, but the language still goes along: 'es' becomes 'es-US'.
  expect(mockSpeech.speak.mock.calls).toEqual([['hola', { language: 'es-US', rate: 0.95 }]]);
});

test('a build without speech never calls the library', async () => {
  const { canSpeak, speak, stopSpeaking } = start(false);
  speak('hello');
  await settled();
  stopSpeaking();
  expect(canSpeak()).toBe(false);
  expect([mockSpeech.speak.mock.calls, mockSpeech.stop.mock.calls]).toEqual([[], []]);
});
