import { requireOptionalNativeModule } from 'expo';
import { getAvailableVoicesAsync, isSpeakingAsync, maxSpeechInputLength, speak, stop } from 'expo-speech';
import type { Manner, Voice } from './audioTypes';

/** Ask before any other call here: loading the library without its native side ends the app, also inside a `try`. */
export const hasSpeech = (): boolean => requireOptionalNativeModule('ExpoSpeech') !== null;

/** Waits for the speech engine to start; none when the phone has no engine. */
export const listVoices = (): Promise<Voice[]> => getAvailableVoicesAsync();

export const isSpeaking = (): Promise<boolean> => isSpeakingAsync();

/** Speaks after whatever is being spoken already. */
export function say(text: string, { language, voice, rate }: Manner): void {
  // Android refuses a longer text, with a rejection that the library lets nobody catch.
  speak(text.slice(0, maxSpeechInputLength), { language, rate, ...(voice ? { voice } : {}) });
}

/** Stops the voice and drops what waits to be spoken. */
export const silence = (): Promise<void> => stop();
